// One line of the options.
size 620 104
OptionSwitch
/Icon  anchor left  at 56 0  size 76 76
  Image TakesTouches=no
/Label  at 10 0  size 340 60
  Text Font=Fonts/Body Size=42 SmallestSize=26 Color=ink Align=Left Breaks=no TakesTouches=no
/Switch  anchor right  at -80 0  size 132 76
  Image Sprite=Common/Images/ToggleOff
  Toggle Mark=@Switch/On
  ButtonTapSeComponent
  /On  fill  inactive
    Image Sprite=Common/Images/ToggleOn TakesTouches=no
