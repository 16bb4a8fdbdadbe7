base Character/Parts/Ormand
@Figure/Look
  SpriteRenderer Sprite=Character/Images/OrmandLookNeutral
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthSmile
