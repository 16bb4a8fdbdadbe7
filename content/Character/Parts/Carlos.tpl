base Character/Parts/Person
@Figure/Body
  SpriteRenderer Sprite=Character/Images/CarlosBody
@Figure/Blink
  SpriteRenderer Sprite=Character/Images/CarlosLookClosed
