base Character/Parts/Lily
@Figure/Look
  SpriteRenderer Sprite=Character/Images/LilyLookNeutral
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthSmile
