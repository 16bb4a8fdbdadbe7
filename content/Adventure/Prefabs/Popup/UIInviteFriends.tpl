// Nobody whom the player knows plays yet.
base Common/Window
Canvas SortingLayer=UI_1
UIInviteFriendsController
@BackGround active
  Button Clicked=@:Close Tints=no
@Base  size 860 660
@Base/Header/Title
  UITextControl textID=INVITE_TITLE
@Base
  /Rays  at 0 100  size 360 360
    Image Sprite=Common/Images/Rays Color=amber/35 TakesTouches=no
  /Picture  at 0 110  size 180 180
    Image Sprite=Common/Images/Icon/Mail TakesTouches=no
  /Words  at 0 -70  size 740 130
    Text Font=Fonts/Body Size=42 SmallestSize=26 Color=ink TakesTouches=no
    UITextControl
  /Invite_Button = Common/Button  anchor bottom  at 0 108  size 420 120
    @Label
      UITextControl textID=FRIENDS_INVITE
  /CloseButton  anchor top-right  at -18 -18  size 84 84
    Image Sprite=Common/Images/Close
    Button Clicked=@:Close
    BackKeyEventComponent
    PressMotion
