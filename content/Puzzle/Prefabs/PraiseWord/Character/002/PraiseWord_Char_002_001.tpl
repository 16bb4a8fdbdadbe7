SpriteRenderer Sprite=Puzzle/Images/Character/Chemist
