base Character/Parts/Carlos
@Figure/Head  turn 4
@Figure/Arm  at 1.5 6.8
@Figure/Arm/Move
  SpriteRenderer Sprite=Character/People/Carlos/SwingArm
