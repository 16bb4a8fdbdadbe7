// Lily has an idea. Twice, when she was asked to.
PuzzleResultChar003 Place=-5,-2.3
SortingGroup
Animator Asset=Puzzle/Prefabs/PuzzleResult/PuzzleResult_Char_003
AnimationEvent
/Lily  scale 1.3
  SpriteRenderer Sprite=Puzzle/Images/Character/Lily
/Snap  at 2.4 1.6  scale 0
  SpriteRenderer Sprite=Puzzle/Images/Effect/Spark Order=1 Glows
