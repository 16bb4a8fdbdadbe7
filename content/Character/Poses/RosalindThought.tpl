base Character/Parts/Rosalind
@Figure/Head  turn -4
@Figure/Arm  at 1.86 5
@Figure/Arm/Move
  SpriteRenderer Sprite=Character/People/Rosalind/ThoughtArm
