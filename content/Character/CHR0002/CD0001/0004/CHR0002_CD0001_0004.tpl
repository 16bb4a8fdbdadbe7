base Character/Parts/Carlos
@Figure/Look
  SpriteRenderer Sprite=Character/Images/CarlosLookThinking
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthWry
