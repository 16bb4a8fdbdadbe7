// The coin shop: sets above, coins below, and what is left behind a button.
base Common/Window
Canvas SortingLayer=FrontUI_2
NormalShopController
@BackGround active
  Button Clicked=@:Close Tints=no
@Base  at 0 -14  size 1200 930
@Base/Header/Title
  UITextControl textID=SHOP_TITLE
@Base
  // Only what lies beside the window closes it.
  /Balance = Resident/Market/CoinBalance  anchor top-left  at 178 -8
  /Free  at 0 393  size 640 36
    Text Font=Fonts/Body Size=30 SmallestSize=24 Color=ink Breaks=no TakesTouches=no
    UITextControl textID=SHOP_FREE
  /View  at 0 -20  size 1100 800
    Image Color=paper/1
    RectMask
    ScrollView Content=@Base/View/List VerticalBar=@Base/Bar
    /List  anchor top  pivot top  size 1100 800
      Row Stands Gap=16 Fits=y Padding=0,0,0,26
      /Sets  size 1080 10
        Row Stands Gap=14 Fits=y
        /Set = Resident/Market/Product  size 1080 174  inactive
          @Picture  at -440 0
          /Title  at -70 46  size 560 56
            Text Font=Fonts/Title Size=46 SmallestSize=26 Color=ink Align=Left Breaks=no TakesTouches=no
          @Amount  at -230 -30
            Row Lean=0,0.5
          /Items  at 52 -18  size 380 90
            Row Gap=8 Lean=0,0.5
            /Slot = Resident/Market/ItemSlot  inactive
          @Button_Buy  at 394 -6
          @Badge  anchor top-right  at -150 -4
      /Coins  size 1080 10
        Grid Columns=4 Cell=258,292 Gap=16,16 Fits=y Lean=0,1
        /Coin = Resident/Market/Product  size 258 292  inactive
          @Picture  at 0 53  size 178 108
          @Amount  at 0 -27
          @Button_Buy  anchor bottom  at 0 51  size 222 84
          @Badge  anchor top  at 0 -14  turn 0
      /More  size 1080 80  inactive
        /Button_More = Common/Button  size 420 80
          Image Sprite=Common/Images/ButtonTeal
          @Label
            Text Size=36 Style=Look/OutlinedTeal
            UITextControl textID=SHOP_MORE
      /MoreSets  size 1080 10  inactive
        Row Stands Gap=14 Fits=y
  /Bar  at 574 -18  size 20 770
    Image Sprite=Common/Images/ScrollTrack
    Slider Handle=@Base/Bar/Handle Stands
    /Handle  size 20 120
      Image Sprite=Common/Images/ScrollHandle
  /Help = Common/Help  anchor top-right  at -116 -16
    ButtonOpenSupportService PublishId=money
  /CloseButton  anchor top-right  at -18 -18  size 84 84
    Image Sprite=Common/Images/Close
    Button Clicked=@:Close
    BackKeyEventComponent
    PressMotion
