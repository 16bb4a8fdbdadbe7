base Character/Parts/Sasuke
@Figure/Head  turn -2
@Figure/Arm  at 1.24 6.5
@Figure/Arm/Move
  SpriteRenderer Sprite=Character/People/Sasuke/SwingArm
