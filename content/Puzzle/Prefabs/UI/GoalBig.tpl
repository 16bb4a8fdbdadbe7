// A goal with its picture and number, light on dark.
size 330 150
GoalRow
/Image_Target  at -70 0  size 130 130
  Image TakesTouches=no
  UITargetImage
/Count  at 84 0  size 170 100
  Text Font=Fonts/Title Size=60 SmallestSize=28 Color=paper Align=Left Breaks=no TakesTouches=no
