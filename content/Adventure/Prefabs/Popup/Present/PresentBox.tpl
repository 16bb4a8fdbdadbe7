// The presents that wait for the player.
base Common/Window
Canvas SortingLayer=UI_1
PresentBox
@BackGround active
  Button Clicked=@:Close Tints=no
@Base  at 0 -14  size 1180 930
@Base/Header/Title
  UITextControl textID=PRESENT_TITLE
@Base
  /Balance = Resident/Market/CoinBalance  anchor top-left  at 170 -8
  /Empty  at 0 10  size 800 460  inactive
    /Rays  at 0 60  size 420 420
      Image Sprite=Common/Images/Rays Color=amber/30 TakesTouches=no
    /Picture  at 0 70  size 190 190
      Image Sprite=Common/Images/Icon/Gift TakesTouches=no
    /Words  at 0 -150  size 760 110
      Text Font=Fonts/Body Size=50 SmallestSize=24 Color=ink TakesTouches=no
      UITextControl textID=PRESENT_EMPTY
  /View  at 0 44  size 1080 670
    Image Color=paper/1
    RectMask
    ScrollView Content=@Base/View/List VerticalBar=@Base/Bar
    /List  anchor top  pivot top  size 1080 670
      Row Stands Gap=0 Fits=y Padding=0,8,0,8
      /MailItem = Adventure/Prefabs/Popup/Present/MailItem  inactive
  /Bar  at 564 44  size 20 650
    Image Sprite=Common/Images/ScrollTrack
    Slider Handle=@Base/Bar/Handle Stands
    /Handle  size 20 120
      Image Sprite=Common/Images/ScrollHandle
  /Button_All = Common/Button  anchor bottom  at 0 92  size 460 120
    @Label
      UITextControl textID=PRESENT_ALL
  /CloseButton  anchor top-right  at -18 -18  size 84 84
    Image Sprite=Common/Images/Close
    Button Clicked=@:Close
    BackKeyEventComponent
    PressMotion
