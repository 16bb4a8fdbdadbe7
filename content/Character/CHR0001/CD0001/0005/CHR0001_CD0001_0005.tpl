base Character/Parts/Lily
@Figure/Look
  SpriteRenderer Sprite=Character/Images/LilyLookAngry
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthFirm
