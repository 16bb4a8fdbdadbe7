base Character/Parts/Jack
@Figure/Head  turn 4
@Figure/Arm  at 1.36 6.8
@Figure/Arm/Move
  SpriteRenderer Sprite=Character/People/Jack/SwingArm
