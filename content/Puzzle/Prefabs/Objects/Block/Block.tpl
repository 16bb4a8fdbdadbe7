// Four of ordinary ground, then what is under water.
BoardPicture
SpriteRenderer
SpriteVariationControl Sprites=[Puzzle/Images/Board/Block1 Puzzle/Images/Board/Block2 Puzzle/Images/Board/Block3 Puzzle/Images/Board/Block4
    Puzzle/Images/Gimmick/Shoal Puzzle/Images/Gimmick/Marsh Puzzle/Images/Gimmick/River_H Puzzle/Images/Gimmick/River_V]
