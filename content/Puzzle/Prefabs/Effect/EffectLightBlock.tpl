SpriteRenderer Sprite=Puzzle/Images/Effect/Tile Color=amber-light Glows
