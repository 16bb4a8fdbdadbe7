Animator Asset=Puzzle/Prefabs/PuzzleResult/CoinSum
/Number
  Text Font=Fonts/Title Size=120 Style=Look/Outlined Color=gold
