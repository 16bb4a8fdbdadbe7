base Character/Parts/Sasuke
@Figure/Look
  SpriteRenderer Sprite=Character/Images/SasukeLookHappy
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthLaugh
