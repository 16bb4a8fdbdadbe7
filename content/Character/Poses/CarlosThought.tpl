base Character/Parts/Carlos
@Figure/Head  turn -3
@Figure/Arm  at 2 5.2
@Figure/Arm/Move
  SpriteRenderer Sprite=Character/People/Carlos/ThoughtArm
