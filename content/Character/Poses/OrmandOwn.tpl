base Character/Parts/Ormand
@Figure/Head  turn -3
@Figure/Arm  at 1.8 5.1
@Figure/Arm/Move
  SpriteRenderer Sprite=Character/People/Ormand/OwnArm
