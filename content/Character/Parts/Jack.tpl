base Character/Parts/Person
@Figure/Body
  SpriteRenderer Sprite=Character/Images/JackBody
@Figure/Blink
  SpriteRenderer Sprite=Character/Images/JackLookClosed
