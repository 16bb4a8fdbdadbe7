base Character/Parts/Person
@Figure/Body
  SpriteRenderer Sprite=Character/Images/SasukeBody
@Figure/Blink
  SpriteRenderer Sprite=Character/Images/SasukeLookClosed
