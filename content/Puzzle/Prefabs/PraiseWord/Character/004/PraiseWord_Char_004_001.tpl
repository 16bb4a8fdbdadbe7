SpriteRenderer Sprite=Puzzle/Images/Character/Tinker
