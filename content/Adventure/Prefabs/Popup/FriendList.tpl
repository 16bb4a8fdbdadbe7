// Friends, each with a box to tick.
base Adventure/Prefabs/MainMenu/List
size 800 560
ScrollList Gap=0,14
@Up  at 310 -42
@Down  at 380 -42
@View/Content  size 800 0
@View/Content/Row  size 780 128
  SendOrRequestTargetContent
  Image Sprite=Common/Images/Row
  Toggle Mark=@View/Content/Row/Box/Mark Tints=no
  ButtonTapSeComponent
  /Frame  anchor left  at 78 4  size 104 104
    Image Sprite=Common/Images/White Color=wood/30 TakesTouches=no
    // Until the portrait has come.
    /Silhouette  size 80 80
      Image Sprite=Common/Images/Icon/Profile Color=white/60 TakesTouches=no
    /Portrait  size 96 96
      Image TakesTouches=no
  /Name  at 14 4  size 488 104
    Text Font=Fonts/Title Size=44 SmallestSize=24 Color=ink Align=Left TakesTouches=no
  /Box  anchor right  at -66 4  size 72 76
    Image Sprite=Common/Images/CheckOff TakesTouches=no
    /Mark  fill 0
      Image Sprite=Common/Images/CheckOn TakesTouches=no
