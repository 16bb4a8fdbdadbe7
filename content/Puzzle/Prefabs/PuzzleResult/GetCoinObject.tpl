Animator Asset=Puzzle/Prefabs/PuzzleResult/GetCoinObject
/Coin  at -0.45 0  scale 0.7
  SpriteRenderer Sprite=Puzzle/Images/UI/Coin Order=1
/Number  at 0.35 0
  Text Font=Fonts/Title Size=60 Style=Look/Outlined Color=gold Order=2
