base Character/Parts/Ormand
@Figure/Look
  SpriteRenderer Sprite=Character/Images/OrmandLookThinking
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthWry
