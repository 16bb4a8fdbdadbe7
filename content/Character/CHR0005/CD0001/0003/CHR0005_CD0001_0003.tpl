base Character/Parts/Jack
@Figure/Look
  SpriteRenderer Sprite=Character/Images/JackLookSad
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthSad
