SpriteRenderer Sprite=Puzzle/Images/Character/Carlos
