SpriteRenderer Sprite=Puzzle/Images/Character/Lily
