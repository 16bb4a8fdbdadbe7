base Character/Parts/Jack
@Figure/Head  turn 3
@Figure/Arm  at 0 4.8
@Figure/Arm/Move
  SpriteRenderer Sprite=Character/People/Jack/OwnArm
