SpriteRenderer Sprite=Puzzle/Images/Character/OrmandCool
