base Character/Parts/Lily
@Figure/Head  turn -3
@Figure/Arm  at 1.76 5
@Figure/Arm/Move
  SpriteRenderer Sprite=Character/People/Lily/ThoughtArm
