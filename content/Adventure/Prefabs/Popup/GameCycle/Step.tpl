// One of the three pictures, and what it means.
size 350 460
/Picture  anchor top  at 0 -150  size 330 270
  Image Sprite=Common/Images/Field TakesTouches=no
/Words  anchor bottom  at 0 84  size 350 150
  Text Font=Fonts/Body Size=42 SmallestSize=26 Color=ink Stand=Top TakesTouches=no
