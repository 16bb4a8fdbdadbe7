SpriteRenderer Sprite=Puzzle/Images/Character/LilyGreat
