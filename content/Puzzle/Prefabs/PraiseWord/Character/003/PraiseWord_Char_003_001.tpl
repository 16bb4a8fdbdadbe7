SpriteRenderer Sprite=Puzzle/Images/Character/Gardener
