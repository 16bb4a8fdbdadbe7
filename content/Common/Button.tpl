// A button with a word on it.
size 340 116
Image Sprite=Common/Images/ButtonAmber
Button
ButtonTapSeComponent
PressMotion
/Label  at 0 6  anchor 0..1 0..1  size -48 -24
  Text Font=Fonts/Title Size=46 SmallestSize=24 Style=Look/Outlined Color=paper TakesTouches=no
