SpriteRenderer Sprite=Puzzle/Images/Character/OrmandGreat
