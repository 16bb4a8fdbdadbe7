// The flash of a cell whose piece goes.
Animator Asset=Puzzle/Prefabs/Effect/EffectDisappear2
/Tile
  SpriteRenderer Sprite=Puzzle/Images/Effect/Tile Color=amber-light/0 Glows
