base Character/Parts/Carlos
@Figure/Look
  SpriteRenderer Sprite=Character/Images/CarlosLookNeutral
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthSmile
