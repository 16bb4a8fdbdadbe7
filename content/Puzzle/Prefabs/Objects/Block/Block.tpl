SpriteRenderer
SpriteVariationControl Sprites=[Puzzle/Images/Board/Block1 Puzzle/Images/Board/Block2 Puzzle/Images/Board/Block3 Puzzle/Images/Board/Block4]
