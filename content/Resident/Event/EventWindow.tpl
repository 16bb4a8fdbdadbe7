// The windows of events: one frame for all.
fill
Canvas Grows=1.32
Animator Asset=Resident/Event/EventWindow
WindowMotion
CanvasGroup
/Dark  fill -400
  CanvasGroup
  Image Color=black/50
/Base  size 1320 860
  CanvasGroup
  /Body  fill
    Image Sprite=Common/Images/Panel
  /Header  anchor top  at 0 -6  size 860 116
    Image Sprite=Common/Images/Ribbon TakesTouches=no
    /Title  fill 16  at 0 4
      Text Font=Fonts/Title Size=60 SmallestSize=40 Style=Look/Outlined Color=paper TakesTouches=no
  /Close_Button  anchor top-right  at -22 -22  size 96 96
    Image Sprite=Common/Images/Close
    Button
    ButtonTapSeComponent
    PressMotion
