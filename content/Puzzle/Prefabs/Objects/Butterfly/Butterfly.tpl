// Its wings beat the more, the sooner it climbs.
/Root
  Animator Asset=Puzzle/Prefabs/Objects/Butterfly/Butterfly
  /Sprite_Butterfly
    SpriteRenderer
    Animator Asset=Puzzle/Prefabs/Objects/Piece/Signal
    SpriteVariationControl Sprites=[Puzzle/Images/Piece/ButterflyRed Puzzle/Images/Piece/ButterflyPurple Puzzle/Images/Piece/ButterflyGreen Puzzle/Images/Piece/ButterflyYellow Puzzle/Images/Piece/ButterflyBlue Puzzle/Images/Piece/ButterflyPink]
