base Character/Parts/Person
@Figure/Body
  SpriteRenderer Sprite=Character/Images/OrmandBody
@Figure/Blink
  SpriteRenderer Sprite=Character/Images/OrmandLookClosed
