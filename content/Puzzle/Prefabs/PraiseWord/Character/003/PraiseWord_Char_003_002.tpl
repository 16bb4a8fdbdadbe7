SpriteRenderer Sprite=Puzzle/Images/Character/JackGreat
