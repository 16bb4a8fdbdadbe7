base Character/Parts/Lily
@Figure/Look
  SpriteRenderer Sprite=Character/Images/LilyLookHappy
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthLaugh
