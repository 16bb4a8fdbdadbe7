// An index tab at the edge of the pages; the cover hides its beginning.
size 210 126
MainMenuTab
Image Sprite=Adventure/Images/Notebook/Tab
Button
ButtonTapSeComponent
/Icon  at 26 18  size 68 68
  Image TakesTouches=no
/Label  at 26 -34  size 138 36
  Text Font=Fonts/Title Size=27 SmallestSize=22 Color=ink Breaks=no TakesTouches=no
/New  anchor top-right  at -18 -14  size 40 42  inactive
  Image Sprite=Common/Images/Dot TakesTouches=no
