base Character/Parts/Ormand
@Figure/Look
  SpriteRenderer Sprite=Character/Images/OrmandLookSad
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthSad
