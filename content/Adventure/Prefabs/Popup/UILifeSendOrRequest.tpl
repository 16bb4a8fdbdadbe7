// Friends who can have a life, or be asked for one.
base Common/Window
Canvas SortingLayer=UI_1
UILifeSendOrRequestController
@BackGround active
  Button Clicked=@:Close Tints=no
@Base  size 900 900
@Base/Header/Title
  UITextControl
@Base
  /List = Adventure/Prefabs/Popup/FriendList  at 0 70  size 800 548
  /Empty  at 0 60  size 760 460  inactive
    /Rays  at 0 70  size 380 380
      Image Sprite=Common/Images/Rays Color=amber/30 TakesTouches=no
    /Picture  at 0 80  size 180 180
      Image Sprite=Common/Images/Icon/Heart TakesTouches=no
    /Words  at 0 -130  size 740 130
      Text Font=Fonts/Body Size=48 SmallestSize=26 Color=ink TakesTouches=no
      UITextControl
  /All  anchor bottom-left  at 168 212  size 220 80
    Image Color=paper/1
    Toggle Mark=@Base/All/Box/Mark Tints=no
    ButtonTapSeComponent
    /Box  anchor left  at 40 0  size 72 76
      Image Sprite=Common/Images/CheckOff TakesTouches=no
      /Mark  fill 0
        Image Sprite=Common/Images/CheckOn TakesTouches=no
    /Label  anchor left  pivot left  at 90 0  size 130 60
      Text Font=Fonts/Title Size=40 SmallestSize=26 Color=ink Align=Left Breaks=no TakesTouches=no
      UITextControl textID=FRIENDS_ALL
  /Buttons  anchor bottom  at 0 98  size 764 116
    Row Gap=20
    /Send_Button = Common/Button  size 372 116
      @Label
        UITextControl
    /Invite_Button = Common/Button  size 372 116
      Image Sprite=Common/Images/ButtonPlum
      @Label
        UITextControl textID=FRIENDS_INVITE
  /CloseButton  anchor top-right  at -18 -18  size 84 84
    Image Sprite=Common/Images/Close
    Button Clicked=@:Close
    BackKeyEventComponent
    PressMotion
