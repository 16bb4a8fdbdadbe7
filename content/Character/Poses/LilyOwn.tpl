base Character/Parts/Lily
@Figure/Head  turn 3
@Figure/Arm  at 1.8 5.4
@Figure/Arm/Move
  SpriteRenderer Sprite=Character/People/Lily/OwnArm
