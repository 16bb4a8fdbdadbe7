// A way to somewhere else, on the options' second page.
size 620 100
Image Sprite=Common/Images/Row
Button
ButtonTapSeComponent
PressMotion
/Icon  anchor left  at 62 2  size 70 70
  Image TakesTouches=no
/Label  at 36 2  size 480 60
  Text Font=Fonts/Body Size=42 SmallestSize=26 Color=ink Align=Left Breaks=no TakesTouches=no
