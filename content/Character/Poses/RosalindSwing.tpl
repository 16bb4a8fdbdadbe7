base Character/Parts/Rosalind
@Figure/Head  turn 3
@Figure/Arm  at 1.26 6.7
@Figure/Arm/Move
  SpriteRenderer Sprite=Character/People/Rosalind/SwingArm
