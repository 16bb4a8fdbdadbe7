base Character/Parts/Sasuke
@Figure/Look
  SpriteRenderer Sprite=Character/Images/SasukeLookNeutral
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthSmile
