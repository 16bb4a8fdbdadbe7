// Cook takes the candy.
PuzzleResultChar004 Place=6,-1.9
SortingGroup
Animator Asset=Puzzle/Prefabs/PuzzleResult/PuzzleResult_Char_004
AnimationEvent
/Cook  scale 1.3
  SpriteRenderer Sprite=Puzzle/Images/Character/Cook
