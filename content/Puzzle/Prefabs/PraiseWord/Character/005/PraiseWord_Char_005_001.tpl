SpriteRenderer Sprite=Puzzle/Images/Character/Cook
