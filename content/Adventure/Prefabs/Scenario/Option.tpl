// One way to read on; switched on it is amber.
size 124 52
Image Sprite=Adventure/Images/Words/Option
ButtonTapSeComponent
PressMotion
/On  fill  inactive
  Image Sprite=Adventure/Images/Words/OptionOn TakesTouches=no
/Icon  at -38 2  size 26 26
  Image Color=wood-dark TakesTouches=no
/Label  at 16 2  size 74 38
  Text Font=Fonts/Title Size=30 SmallestSize=18 Color=wood-dark Breaks=no TakesTouches=no
