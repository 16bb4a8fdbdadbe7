// One way to read on; switched on it is amber.
size 148 62
Image Sprite=Adventure/Images/Words/Option
ButtonTapSeComponent
PressMotion
/On  fill  inactive
  Image Sprite=Adventure/Images/Words/OptionOn TakesTouches=no
/Icon  at -46 2  size 34 34
  Image TakesTouches=no
/Label  at 20 2  size 86 44
  Text Font=Fonts/Title Size=28 SmallestSize=18 Color=paper Breaks=no TakesTouches=no
