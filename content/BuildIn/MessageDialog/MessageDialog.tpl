// The dialog with which the game speaks to the player, above everything else.
size 1920 1080
Canvas IsOverlay Order=100 Grows=1.5
/BackGround  fill -40
  Image Color=black/55
/Base  size 960 600
  Animator Asset=Common/Window
  WindowMotion
  CanvasGroup
  Image Sprite=Common/Images/Panel
  /Header  anchor top  at 0 -6  size 620 104
    Image Sprite=Common/Images/Ribbon
    /TitleText  fill 16  at 0 4
      Text Font=Fonts/Title Size=46 SmallestSize=24 Style=Look/Outlined Color=paper
  /Picture  anchor top  at 0 -230  size 800 300  inactive
    Image TakesTouches=no
  /MessageText  at 0 44  size 820 260
    Text Font=Fonts/Body Size=52 SmallestSize=26 Color=ink LineSpacing=1.2
  // Where a message without buttons stands.
  /LongMessagePosition  at 0 -20  size 10 10
  /ErrorCodeText  anchor bottom  at 0 35  size 500 40
    Text Font=Fonts/Body Size=30 Color=ink/75
  /LeftButton = Common/Button  anchor bottom  at -200 118
  /RightButton = Common/Button  anchor bottom  at 200 118
    Image Sprite=Common/Images/ButtonPlum
  /CloseButton  anchor top-right  at -18 -18  size 84 84
    Image Sprite=Common/Images/Close
    Button
    PressMotion
