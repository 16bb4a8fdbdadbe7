base Character/Parts/Carlos
@Figure/Look
  SpriteRenderer Sprite=Character/Images/CarlosLookAngry
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthFirm
