// A goal in a window: its picture and how far it has come.
size 330 130
/Image_Target  at -88 0  size 112 112
  Image TakesTouches=no
/Count  at 72 0  size 190 100
  Text Font=Fonts/Title Size=50 SmallestSize=28 Color=ink Align=Left Breaks=no TakesTouches=no
