// What a page is about, in Lily's hand.
size 620 70
Text Font=Fonts/Hand Size=56 SmallestSize=32 Style=Look/Written Color=plum-dark Breaks=no TakesTouches=no
/Line  at 0 -38  size 560 20
  Image Sprite=Adventure/Images/Notebook/Underline TakesTouches=no
