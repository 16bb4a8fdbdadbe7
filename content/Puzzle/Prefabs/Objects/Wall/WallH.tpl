SpriteRenderer Sprite=Puzzle/Images/Board/WallH
