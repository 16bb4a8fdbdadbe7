// Two devices have gone on from the same place: which progress to keep.
base Common/Window
Canvas IsOverlay Order=80
@BackGround active
@Base  size 1080 760
@Base/Header  size 700 104
@Base/Header/Title
  Text Size=46 SmallestSize=24
  UITextControl textID=BT9245_TITLE
@Base
  /Question  at 0 210  size 940 140
    Text Font=Fonts/Body Size=46 SmallestSize=24 Color=ink LineSpacing=1.15 TakesTouches=no
    UITextControl textID=BT9245
  /Device = BuildIn/ProgressDialog/Card  at -243 -108
    @Label
      UITextControl textID=BT9115
  /Other = BuildIn/ProgressDialog/Card  at 243 -108
    @Label
      UITextControl textID=BT9121
  /CloseButton  anchor top-right  at -18 -18  size 84 84
    Image Sprite=Common/Images/Close
    Button
    BackKeyEventComponent
    PressMotion
