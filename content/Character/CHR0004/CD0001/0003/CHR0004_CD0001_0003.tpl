base Character/Parts/Sasuke
@Figure/Look
  SpriteRenderer Sprite=Character/Images/SasukeLookSad
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthSad
