SpriteRenderer Sprite=Puzzle/Images/Character/SasukeCool
