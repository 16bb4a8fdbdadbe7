// The four special pieces that explode; code gives them their picture and puts the fuse where it belongs.
SortingGroup
/Body
  SpriteRenderer Order=1
  Animator Asset=Puzzle/Prefabs/Objects/Piece/Bomb
  /Signal
    SpriteRenderer Order=1
    Animator Asset=Puzzle/Prefabs/Objects/Piece/BombSignal
  /Spark
    SpriteRenderer Sprite=Puzzle/Images/Effect/Flame Order=2
    Animator Asset=Puzzle/Prefabs/Objects/Piece/Spark
