SpriteRenderer Sprite=Puzzle/Images/Character/LilyCool
