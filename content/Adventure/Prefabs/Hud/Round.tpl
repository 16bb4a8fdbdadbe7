// A small round button with a picture and a word. The mark tells that something new waits, the time how long it can be had.
size 118 122
Animator Asset=Adventure/Prefabs/Hud/FromAbove
CanvasGroup
Image Sprite=Common/Images/RoundCream
Button
PressMotion
ButtonTapSeComponent
/Icon  at 0 4  size 80 80
  Image TakesTouches=no
/Badge  anchor top-right  at -16 -16  size 44 46  inactive
  Image Sprite=Common/Images/BadgeNews TakesTouches=no
/Label  anchor bottom  at 0 -2  size 200 38
  Text Font=Fonts/Title Size=29 SmallestSize=20 Style=Look/Caption Color=paper Breaks=no TakesTouches=no
/Time  anchor bottom  at 0 0  size 150 40  inactive
  Text Font=Fonts/Title Size=30 SmallestSize=20 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
