// Brings moves. It falls and can be swapped like a piece.
SortingGroup
Animator Asset=Puzzle/Prefabs/Objects/Cake/Cake
/Body
  SpriteRenderer Sprite=Puzzle/Images/Piece/Cake
  /Number  at 0 -0.3
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/CakeNumber1 Order=1
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/CakeNumber1 Puzzle/Images/Gimmick/CakeNumber2 Puzzle/Images/Gimmick/CakeNumber3 Puzzle/Images/Gimmick/CakeNumber4 Puzzle/Images/Gimmick/CakeNumber5 Puzzle/Images/Gimmick/CakeNumber6 Puzzle/Images/Gimmick/CakeNumber7 Puzzle/Images/Gimmick/CakeNumber8 Puzzle/Images/Gimmick/CakeNumber9]
