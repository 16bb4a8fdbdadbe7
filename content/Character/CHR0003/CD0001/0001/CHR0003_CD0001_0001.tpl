base Character/Parts/Ormand
@Figure/Look
  SpriteRenderer Sprite=Character/Images/OrmandLookHappy
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthLaugh
