size 620 110
MapNotification
Animator Asset=Adventure/Prefabs/Hud/MapNotification
CanvasGroup
Image Sprite=Common/Images/Ribbon TakesTouches=no
/Label  fill 16  at 0 4
  Text Font=Fonts/Title Size=46 SmallestSize=26 Style=Look/Outlined Color=paper TakesTouches=no
