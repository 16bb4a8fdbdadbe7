base Character/Parts/Sasuke
@Figure/Arm  at 0 4.8
@Figure/Arm/Move
  SpriteRenderer Sprite=Character/People/Sasuke/OwnArm
