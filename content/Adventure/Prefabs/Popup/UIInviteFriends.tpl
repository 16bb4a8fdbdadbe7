// The friends who do not play yet, to be invited.
base Common/Window
Canvas SortingLayer=UI_1
UIInviteFriendsController
@BackGround active
  Button Clicked=@:Close Tints=no
@Base  size 960 880
@Base/Header/Title
  UITextControl textID=INVITE_TITLE
@Base
  /Words  anchor top  at 0 -136  size 780 130
    Text Font=Fonts/Body Size=48 SmallestSize=28 Color=ink TakesTouches=no
    UITextControl textID=INVITE_WHOM
  /List = Adventure/Prefabs/Popup/FriendList  at 0 -4  size 800 420
  /Nobody  at 0 -30  size 760 460  inactive
    /Rays  at 0 80  size 380 380
      Image Sprite=Common/Images/Rays Color=amber/35 TakesTouches=no
    /Picture  at 0 90  size 180 180
      Image Sprite=Common/Images/Icon/Mail TakesTouches=no
    /Told  at 0 -120  size 740 130
      Text Font=Fonts/Body Size=48 SmallestSize=28 Color=ink TakesTouches=no
      UITextControl textID=INVITE_NOBODY
  /Invite_Button = Common/Button  anchor bottom  at 0 104  size 440 124
    @Label
      UITextControl textID=INVITE_BUTTON
  /CloseButton  anchor top-right  at -18 -18  size 84 84
    Image Sprite=Common/Images/Close
    Button Clicked=@:Close
    BackKeyEventComponent
    PressMotion
