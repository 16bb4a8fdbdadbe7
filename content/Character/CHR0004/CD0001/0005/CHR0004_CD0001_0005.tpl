base Character/Parts/Sasuke
@Figure/Look
  SpriteRenderer Sprite=Character/Images/SasukeLookAngry
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthFirm
