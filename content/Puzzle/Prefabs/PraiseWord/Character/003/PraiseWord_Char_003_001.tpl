SpriteRenderer Sprite=Puzzle/Images/Character/JackCool
