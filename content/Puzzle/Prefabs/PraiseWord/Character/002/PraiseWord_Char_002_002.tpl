SpriteRenderer Sprite=Puzzle/Images/Character/SasukeGreat
