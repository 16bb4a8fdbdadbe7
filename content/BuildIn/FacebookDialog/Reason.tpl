// A picture and what it stands for.
size 920 160
/Icon  anchor left  at 80 0  size 136 136
  Image Sprite=Common/Images/Icon/Notebook TakesTouches=no
/Words  anchor right  pivot right  size 740 220
  Text Font=Fonts/Body Size=46 SmallestSize=24 Color=ink Align=Left LineSpacing=1.15 TakesTouches=no
  UITextControl
