// Lies over a booster until the player has come far enough.
size 210 210
BoosterLock
Image Color=teal-deep/0
Animator Asset=Resident/PuzzleStart/Lock
SeComponent AudioClip=[Sound/SE/SE_P_C019_N001_V001]
/Padlock  at 56 -50  size 84 84
  Image Sprite=Puzzle/Images/UI/Lock TakesTouches=no
