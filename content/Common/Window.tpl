// A window in the middle of the screen. "Open" and "Close" play on Base; BackGround darkens what lies behind, on wish.
size 1920 1080
Canvas Grows=1.5
/BackGround  fill -40  inactive
  Image Color=black/50
/Base  size 900 700
  Animator Asset=Common/Window
  WindowMotion
  CanvasGroup
  Image Sprite=Common/Images/Panel
  /Header  anchor top  at 0 -6  size 560 104
    Image Sprite=Common/Images/Ribbon
    /Title  fill 16  at 0 4
      Text Font=Fonts/Title Size=52 SmallestSize=28 Style=Look/Outlined Color=paper
