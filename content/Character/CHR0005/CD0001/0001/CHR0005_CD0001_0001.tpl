base Character/Parts/Jack
@Figure/Look
  SpriteRenderer Sprite=Character/Images/JackLookHappy
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthLaugh
