base Character/Parts/Ormand
@Figure/Head  turn 3
@Figure/Arm  at 1.4 6.7
@Figure/Arm/Move
  SpriteRenderer Sprite=Character/People/Ormand/SwingArm
