// A picture in pieces. Sprites are no part of a screen's canvas: they stand over it.
AdventurePieceController CutColor=white/35
SortingGroup SortingLayer=UI_1
/Still
  SpriteRenderer Masking=InsideMasks
/Pieces
  /Piece
    SpriteMask Cutoff=0.5
    SpriteRenderer Order=1
