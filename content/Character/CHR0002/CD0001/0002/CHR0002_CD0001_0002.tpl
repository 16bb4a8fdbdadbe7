base Character/Parts/Carlos
@Figure/Look
  SpriteRenderer Sprite=Character/Images/CarlosLookSurprised
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthOh
