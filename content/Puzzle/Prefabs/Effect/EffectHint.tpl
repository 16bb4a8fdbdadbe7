// The light in a cell of the move that the hint shows; the arrow stands where the piece could go.
/Light
  SpriteRenderer Sprite=Puzzle/Images/Effect/Tile Color=amber/0 Glows
  Animator Asset=Puzzle/Prefabs/Effect/EffectHint
/Way
  /Arrow
    SpriteRenderer Sprite=Puzzle/Images/Effect/Arrow Color=white/0 Order=2
    Animator Asset=Puzzle/Prefabs/Effect/EffectHintArrow
