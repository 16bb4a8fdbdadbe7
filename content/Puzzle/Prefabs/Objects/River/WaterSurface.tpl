SpriteRenderer Sprite=Puzzle/Images/Gimmick/WaterSurface
