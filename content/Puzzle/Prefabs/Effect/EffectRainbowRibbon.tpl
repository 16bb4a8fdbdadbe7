// From a rainbow star to each piece that it takes, in the moment in which it does.
Animator Asset=Puzzle/Prefabs/Effect/EffectRainbowRibbon
/Ribbon
  SpriteRenderer Sprite=Puzzle/Images/Effect/Ribbon
