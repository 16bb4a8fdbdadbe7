base Character/Parts/Lily
@Figure/Head  turn 4
@Figure/Arm  at 1.3 6.4
@Figure/Arm/Move
  SpriteRenderer Sprite=Character/People/Lily/SwingArm Order=-1
