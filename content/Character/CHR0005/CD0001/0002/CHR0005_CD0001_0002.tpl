base Character/Parts/Jack
@Figure/Look
  SpriteRenderer Sprite=Character/Images/JackLookSurprised
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthOh
