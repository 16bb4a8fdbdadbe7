base Character/Parts/Jack
@Figure/Look
  SpriteRenderer Sprite=Character/Images/JackLookNeutral
@Figure/Mouth
  SpriteRenderer Sprite=Character/Images/MouthSmile
