SpriteRenderer Sprite=Puzzle/Images/Character/CarlosCool
