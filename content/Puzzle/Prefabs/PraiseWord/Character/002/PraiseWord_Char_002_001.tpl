SpriteRenderer Sprite=Puzzle/Images/Character/Sasuke
