SpriteRenderer Sprite=Puzzle/Images/Gimmick/Lawn1
SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/Lawn1 Puzzle/Images/Gimmick/Lawn2 Puzzle/Images/Gimmick/Lawn3]
