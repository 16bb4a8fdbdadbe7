base Character/Parts/Ormand
@Figure/Head  turn -2
@Figure/Arm  at 1.9 5.2
@Figure/Arm/Move
  SpriteRenderer Sprite=Character/People/Ormand/ThoughtArm
