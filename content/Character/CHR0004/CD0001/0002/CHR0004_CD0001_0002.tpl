base Character/Parts/Sasuke
@Figure/Look
  SpriteRenderer Sprite=Character/Images/SasukeLookSurprised
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthOh
