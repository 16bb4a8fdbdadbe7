SpriteRenderer Sprite=Puzzle/Images/Character/Ormand
