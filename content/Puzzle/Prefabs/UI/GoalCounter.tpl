// A goal beside the board: what is asked for, and how much of it is still missing.
size 156 210
GoalCounter
/Picture  at 0 28  size 148 148
  Animator Asset=Puzzle/Prefabs/UI/Goal
  /Image_Target  size 144 144
    Image TakesTouches=no
    UITargetImage
// In front of what flies to the picture.
/Count  at 0 -66  size 150 90
  Canvas OverridesSorting
  Animator Asset=Puzzle/Prefabs/UI/MoveCount
  Text Font=Fonts/Title Size=72 Style=Look/OutlinedPaper Color=teal-deep Breaks=no TakesTouches=no
/Check  at 0 -64  size 64 64
  Image Sprite=Puzzle/Images/UI/Check TakesTouches=no
  Animator Asset=Puzzle/Prefabs/UI/Check
