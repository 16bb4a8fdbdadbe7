base Character/Parts/Person
@Figure/Body
  SpriteRenderer Sprite=Character/Images/LilyBody
@Figure/Blink
  SpriteRenderer Sprite=Character/Images/LilyLookClosed
