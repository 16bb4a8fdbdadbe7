// A goal in a window: its picture, what is missing, and a bar that shows how near it was.
size 330 130
GoalRow
/Image_Target  at -92 0  size 122 122
  Image TakesTouches=no
  UITargetImage
/Count  at 78 18  size 184 74
  Text Font=Fonts/Title Size=54 SmallestSize=28 Color=ink Align=Left Breaks=no TakesTouches=no
/Check  at 18 18  size 56 56  inactive
  Image Sprite=Puzzle/Images/UI/Check TakesTouches=no
/Rail  at 78 -32
  Image Sprite=Puzzle/Images/UI/ProgressRail TakesTouches=no
  /Done
    Image Sprite=Puzzle/Images/UI/ProgressFill Fill=FromLeft TakesTouches=no
