base Character/Parts/Lily
@Figure/Look
  SpriteRenderer Sprite=Character/Images/LilyLookSad
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthSad
