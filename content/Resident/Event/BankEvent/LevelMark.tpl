// How much the jar holds from one day on.
size 10 56
BankLevelMark
/Line  size 8 56
  Image Sprite=Common/Images/White Color=cream TakesTouches=no
/Number  at 0 -58  size 150 56
  Text Font=Fonts/Title Size=44 SmallestSize=30 Color=ink Breaks=no TakesTouches=no
/Lock  at 0 8  size 84 84
  Animator Asset=Resident/PuzzleStart/Lock
  SeComponent AudioClip=[Sound/SE/SE_P_C019_N001_V001]
  /Padlock  size 84 84
    Image Sprite=Puzzle/Images/UI/Lock TakesTouches=no
