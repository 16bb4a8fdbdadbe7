base Character/Parts/Ormand
@Figure/Look
  SpriteRenderer Sprite=Character/Images/OrmandLookAngry
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthFirm
