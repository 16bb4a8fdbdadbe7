base Character/Parts/Lily
@Figure/Look
  SpriteRenderer Sprite=Character/Images/LilyLookThinking
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthWry
