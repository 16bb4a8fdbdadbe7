// It falls and can be swapped like a piece.
SortingGroup
Animator Asset=Puzzle/Prefabs/Objects/HoneyPot/HoneyPot
/Body
  SpriteRenderer Sprite=Puzzle/Images/Piece/HoneyPot Order=1
/Puddle  scale 0  inactive
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/HoneyPuddle
