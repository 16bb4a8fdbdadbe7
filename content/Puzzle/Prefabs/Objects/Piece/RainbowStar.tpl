/Sprite_Piece
  SpriteRenderer Sprite=Puzzle/Images/Piece/RainbowStar
  Animator Asset=Puzzle/Prefabs/Objects/Piece/RainbowStar
  AnimationEvent
