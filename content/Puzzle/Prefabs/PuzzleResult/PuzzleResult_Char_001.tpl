// Lily runs in, glad about the win.
PuzzleResultChar001 Start=-13,-3.7 End=-6,-3.7 MoveTime=0.3
SortingGroup
Animator Asset=Puzzle/Prefabs/PuzzleResult/PuzzleResult_Char_001
AnimationEvent
/Lily
  SpriteRenderer Sprite=Puzzle/Images/Character/Lily
