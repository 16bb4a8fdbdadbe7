SpriteRenderer Sprite=Puzzle/Images/Character/CarlosGreat
