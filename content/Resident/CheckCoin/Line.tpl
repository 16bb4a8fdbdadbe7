// A kind of coins and how many of it there are.
size 620 96
Image Sprite=Common/Images/Row
/Words  at -120 2  size 320 60
  Text Font=Fonts/Body Size=46 SmallestSize=24 Color=ink Align=Left Breaks=no
  UITextControl
/Number  at 170 2  size 220 60
  Text Font=Fonts/Title Size=46 SmallestSize=26 Color=ink Align=Right Breaks=no
