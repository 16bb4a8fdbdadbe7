base Character/Parts/Carlos
@Figure/Look
  SpriteRenderer Sprite=Character/Images/CarlosLookSad
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthSad
