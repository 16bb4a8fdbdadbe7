base Character/Parts/Carlos
@Figure/Look
  SpriteRenderer Sprite=Character/Images/CarlosLookHappy
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthLaugh
