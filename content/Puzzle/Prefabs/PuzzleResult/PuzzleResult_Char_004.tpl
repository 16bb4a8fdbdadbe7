// Carlos takes the candy.
PuzzleResultChar004 Place=6,-2.3
SortingGroup
Animator Asset=Puzzle/Prefabs/PuzzleResult/PuzzleResult_Char_004
AnimationEvent
/Carlos  scale 1.3
  SpriteRenderer Sprite=Puzzle/Images/Character/Carlos
