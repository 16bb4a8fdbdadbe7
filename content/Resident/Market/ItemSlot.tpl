// One thing that is sold or given.
size 86 90
ItemSlot
/Icon  at 0 8  size 74 74
  Image KeepsShape TakesTouches=no
/Count  at 0 -28  size 92 50
  Text Font=Fonts/Title Size=42 SmallestSize=24 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
