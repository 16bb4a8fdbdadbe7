// The purse in which the bonus is counted.
SortingGroup
Animator Asset=Puzzle/Prefabs/PuzzleResult/PuzzleResult_Char_002
/Purse
  /Plate
    SpriteRenderer Sprite=Common/Images/Ribbon Stretched=3.6,1.3 Order=1
  /Coin  at -1.25 0.05
    SpriteRenderer Sprite=Puzzle/Images/UI/Coin Order=2
  /Number_Text  at 0.35 0.05
    Text Font=Fonts/Title Size=76 Style=Look/Outlined Color=gold Order=3
