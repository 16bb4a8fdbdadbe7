SpriteRenderer Sprite=Puzzle/Images/Effect/Tile Color=#5a4526 Glows
