SpriteRenderer Sprite=Puzzle/Images/Effect/Tile Color=#6b4212 Glows
