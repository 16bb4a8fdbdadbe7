// Lies over a booster until the player has come far enough.
size 210 210
BoosterLock
Image Color=teal-deep/0
Animator Asset=Resident/PuzzleStart/BoosterLock
SeComponent AudioClip=[Sound/SE/SE_P_C019_N001_V001]
/Stage  anchor bottom  at 0 14  size 170 62
  Image Sprite=Common/Images/Ribbon TakesTouches=no
  /Words  fill 6  at 0 3
    Text Font=Fonts/Title Size=32 SmallestSize=18 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
/Padlock  at 66 62  size 84 84
  Image Sprite=Puzzle/Images/UI/Lock TakesTouches=no
