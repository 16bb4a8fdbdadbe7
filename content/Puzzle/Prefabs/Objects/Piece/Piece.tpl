/Root
  Animator Asset=Puzzle/Prefabs/Objects/Piece/Piece
  AnimationEvent
  /Sprite_Piece
    SpriteRenderer
    Animator Asset=Puzzle/Prefabs/Objects/Piece/Signal
