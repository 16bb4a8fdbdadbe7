SpriteRenderer Sprite=Puzzle/Images/Effect/Ring Color=amber-light Glows
