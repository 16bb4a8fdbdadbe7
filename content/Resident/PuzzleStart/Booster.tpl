// A booster to take along: how many there are, or how it comes along.
size 210 210
BoosterButton
Image Sprite=Common/Images/PanelDark
Button
ButtonTapSeComponent
PressMotion
/Image_On  fill -5  inactive
  Image Sprite=Common/Images/ButtonAmber TakesTouches=no
/Icon  at 0 12  size 128 128
  Image Sprite=Puzzle/Images/Piece/Bomb TakesTouches=no
/Image_Num  anchor bottom  at 0 14  size 92 62
  Image Sprite=Common/Images/Ribbon TakesTouches=no
  /Text_Num  fill 6  at 0 3
    Text Font=Fonts/Title Size=36 SmallestSize=20 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
/Image_Check  anchor bottom-right  at -22 22  size 64 64  inactive
  Image Sprite=Puzzle/Images/UI/Check TakesTouches=no
/Image_AdCheck  anchor bottom-right  at -22 22  size 78 78  inactive
  Image Sprite=Common/Images/RoundCream TakesTouches=no
  /Picture  size 52 52
    Image Sprite=Common/Images/Icon/Video TakesTouches=no
/Image_Infinite  anchor bottom  at 0 14  size 170 62  inactive
  Image Sprite=Common/Images/Ribbon TakesTouches=no
  /Time_Text  fill 6  at 0 3
    Text Font=Fonts/Title Size=30 SmallestSize=16 Style=Look/Outlined Color=gold Breaks=no TakesTouches=no
