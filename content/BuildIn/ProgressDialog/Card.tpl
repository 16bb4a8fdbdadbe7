// One of two progresses to choose from, and all that tells them apart.
base Common/Button
size 450 370
ProgressCard Behind=Common/Images/ButtonPlum
@Label  anchor top  at 0 -58  size 400 52
  Text Size=40
/Stage  at 0 54  size 410 76
  Text Font=Fonts/Title Size=60 SmallestSize=30 Style=Look/Outlined Color=paper TakesTouches=no
/Paper  at 0 -78  size 402 168
  Image Sprite=Common/Images/Field TakesTouches=no
  /Story  at 0 46  size 370 44
    Text Font=Fonts/Body Size=34 SmallestSize=22 Color=ink TakesTouches=no
  /Coins  at 0 0  size 370 44
    Row Gap=10
    /Icon  size 40 40
      Image Sprite=Common/Images/Icon/Coin TakesTouches=no
    /Number  size 160 44
      Text Font=Fonts/Body Size=34 Color=ink Breaks=no TakesTouches=no
      TextFit Wide
  /Time  at 0 -46  size 370 44
    Text Font=Fonts/Body Size=34 SmallestSize=22 Color=ink TakesTouches=no
/Ahead  anchor top  at 0 2  size 300 62  inactive
  Image Sprite=Common/Images/ButtonTeal TakesTouches=no
  /Words  at 0 3  size 260 44
    Text Font=Fonts/Title Size=30 SmallestSize=22 Style=Look/Outlined Color=paper TakesTouches=no
    UITextControl textID=BT9127
