// One thing that is sold or given.
size 86 90
ItemSlot
/Icon  at 0 8  size 74 74
  Image KeepsShape TakesTouches=no
/Count  at 12 -28  size 80 40
  Text Font=Fonts/Title Size=32 SmallestSize=20 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
