base Character/Parts/Jack
@Figure/Look
  SpriteRenderer Sprite=Character/Images/JackLookThinking
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthWry
