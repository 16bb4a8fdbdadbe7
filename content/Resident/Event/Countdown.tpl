// How long it goes on.
size 330 84
CountdownText
Image Sprite=Common/Images/PanelDark TakesTouches=no
/Clock  anchor left  at 48 2  size 72 72
  Image Sprite=Common/Images/Icon/Clock TakesTouches=no
/Time  at 34 2  size 220 64
  Text Font=Fonts/Title Size=48 SmallestSize=30 Style=Look/OutlinedTeal Color=paper Breaks=no TakesTouches=no
