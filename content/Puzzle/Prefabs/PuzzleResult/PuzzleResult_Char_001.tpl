SortingGroup
Animator Asset=Puzzle/Prefabs/PuzzleResult/PuzzleResult_Char_001
AnimationEvent
/Lily
  SpriteRenderer Sprite=Puzzle/Images/Character/Lily
