// Lily has an idea. Twice, when she was asked to.
PuzzleResultChar003 Place=0,-2.6
SortingGroup
Animator Asset=Puzzle/Prefabs/PuzzleResult/PuzzleResult_Char_003
AnimationEvent
/Lily  scale 1.3
  SpriteRenderer Sprite=Puzzle/Images/Character/Lily
/Snap  at 0 5.1  scale 0
  SpriteRenderer Sprite=Puzzle/Images/Effect/Spark Order=1 Glows
