base Character/Parts/Lily
@Figure/Look
  SpriteRenderer Sprite=Character/Images/LilyLookSurprised
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthOh
