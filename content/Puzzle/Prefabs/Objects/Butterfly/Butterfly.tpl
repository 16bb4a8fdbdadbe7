// After the next move it may be away: then its wings beat, and an arrow shows where it wants to go.
/Root
  Animator Asset=Puzzle/Prefabs/Objects/Butterfly/Butterfly
  /Flutter
    Animator Asset=Puzzle/Prefabs/Objects/Butterfly/Flutter
    /Arrow  at 0 0.5  scale 0.7  inactive
      SpriteRenderer Sprite=Puzzle/Images/Gimmick/LawnMowerArrow Order=1
    /Sprite_Butterfly
      SpriteRenderer
      Animator Asset=Puzzle/Prefabs/Objects/Piece/Signal
      SpriteVariationControl Sprites=[Puzzle/Images/Piece/ButterflyRed Puzzle/Images/Piece/ButterflyPurple Puzzle/Images/Piece/ButterflyGreen Puzzle/Images/Piece/ButterflyYellow Puzzle/Images/Piece/ButterflyBlue Puzzle/Images/Piece/ButterflyPink]
