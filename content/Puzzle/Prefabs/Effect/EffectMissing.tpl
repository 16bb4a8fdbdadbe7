// Something that a goal still misses, in full light above the dark board.
Animator Asset=Puzzle/Prefabs/Effect/EffectMissing
/Light
  SpriteRenderer Sprite=Puzzle/Images/Effect/Glow Color=gold/0
/Picture
