SpriteRenderer Sprite=Puzzle/Images/Character/Jack
