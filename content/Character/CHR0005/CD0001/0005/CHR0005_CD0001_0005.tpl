base Character/Parts/Jack
@Figure/Look
  SpriteRenderer Sprite=Character/Images/JackLookAngry
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthFirm
