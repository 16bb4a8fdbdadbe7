base Character/Parts/Sasuke
@Figure/Look
  SpriteRenderer Sprite=Character/Images/SasukeLookThinking
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthWry
