// The purse in which the bonus is counted.
PuzzleResultChar002 Start=1.4,-1.9 End=7.6,2.7 HighEnd=5.2,6.9 MoveTime=0.3 ReducedSize=0.6
SortingGroup
Animator Asset=Puzzle/Prefabs/PuzzleResult/PuzzleResult_Char_002
/Purse
  /Picture
    SpriteRenderer Sprite=Puzzle/Images/UI/Purse Order=1
  /Plate  at 0 -1.6
    SpriteRenderer Sprite=Common/Images/Ribbon Stretched=3.6,1.3 Order=2
  /Coin  at -1.25 -1.55
    SpriteRenderer Sprite=Puzzle/Images/UI/Coin Order=3
  /Number_Text  at 0.35 -1.55
    Text Font=Fonts/Title Size=76 Style=Look/Outlined Color=gold Order=4
