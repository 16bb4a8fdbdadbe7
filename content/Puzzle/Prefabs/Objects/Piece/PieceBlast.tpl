// A rainbow star at rest: it glows and turns a little.
SortingGroup
/Star
  Animator Asset=Puzzle/Prefabs/Objects/Piece/Signal
  /Glow
    SpriteRenderer Sprite=Puzzle/Images/Effect/Glow Order=0 Color=amber/50 Glows
    Animator Asset=Puzzle/Prefabs/Objects/Piece/StarGlow
  /Picture
    SpriteRenderer Sprite=Puzzle/Images/Piece/RainbowStar Order=1
    Animator Asset=Puzzle/Prefabs/Objects/Piece/StarRest
