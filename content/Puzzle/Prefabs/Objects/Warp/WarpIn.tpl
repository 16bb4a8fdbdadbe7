// Where things sink; the mark tells its other end when there are several.
/Hole
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/WarpIn
  Animator Asset=Puzzle/Prefabs/Objects/Warp/Warp
/Mark  at -0.47 0
  SpriteRenderer Order=1
  SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/WarpMark1 Puzzle/Images/Gimmick/WarpMark2 Puzzle/Images/Gimmick/WarpMark3 Puzzle/Images/Gimmick/WarpMark4 Puzzle/Images/Gimmick/WarpMark5 Puzzle/Images/Gimmick/WarpMark6]
