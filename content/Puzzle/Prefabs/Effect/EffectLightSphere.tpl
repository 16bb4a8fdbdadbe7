SpriteRenderer Sprite=Puzzle/Images/Effect/Glow Color=paper Glows
