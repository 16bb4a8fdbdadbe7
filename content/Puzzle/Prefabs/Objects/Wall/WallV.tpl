SpriteRenderer Sprite=Puzzle/Images/Board/WallV
