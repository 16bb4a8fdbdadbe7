base Character/Parts/Ormand
@Figure/Look
  SpriteRenderer Sprite=Character/Images/OrmandLookSurprised
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthOh
