SpriteRenderer Sprite=Puzzle/Images/Effect/Glow Color=amber Glows
