// The lives, and how to get more.
base Common/Window
Canvas SortingLayer=UI_1
UILifeWindow
@BackGround active
  Button Clicked=@:Close Tints=no
@Base  size 860 920
@Base/Header  size 600 104
@Base/Header/Title
  UITextControl
@Base
  /Rays  anchor top  at 0 -236  size 460 460
    Image Sprite=Common/Images/Rays Color=amber/35 TakesTouches=no
    ImageRotateInfinity
  /Heart  anchor top  at 0 -226  size 250 250
    Animator Asset=Adventure/Prefabs/Popup/LifeWindow
    Image Sprite=Common/Images/Icon/Heart KeepsShape TakesTouches=no
    /Asleep  size 250 250
      Image Sprite=Puzzle/Images/UI/HeartAsleep TakesTouches=no
    /Number  at 0 8  size 160 130
      Text Font=Fonts/Title Size=104 SmallestSize=50 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
    /Unlimited  at 0 8  size 160 130  inactive
      Text Words=∞ Font=Fonts/Title Size=104 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
  /Told  anchor top  pivot top  at 0 -361  size 740 173
    Row Stands Gap=3 Lean=0.5,1
    /Next  size 280 70
      Image Sprite=Common/Images/PanelDark TakesTouches=no
      /Clock  anchor left  at 44 0  size 52 52
        Image Sprite=Common/Images/Icon/Clock TakesTouches=no
      /Time  at 26 0  size 180 52
        Text Font=Fonts/Title Size=40 SmallestSize=24 Style=Look/OutlinedTeal Color=paper Breaks=no TakesTouches=no
    /Words  size 740 100
      Text Font=Fonts/Body Size=48 SmallestSize=24 Color=ink TakesTouches=no
      UITextControl
  /Buttons  anchor bottom  pivot bottom  at 0 44  size 800 0
    Row Stands Gap=14 Fits=y
    /Ways  size 800 150
      /RecoveryLife_Button = Common/Button  at -196 0  size 376 132
        @Label  at 0 30  size -40 -70
          Text Size=38
          UITextControl textID=LIFE_REFILL
        /Price  at 0 -24  size 300 54
          Row Gap=12
          /Coin  size 54 54
            Image Sprite=Common/Images/Icon/Coin TakesTouches=no
          /RecoveryLifeUseNum_Text  size 130 52
            Text Font=Fonts/Title Size=42 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
            TextFit Wide
      /AdRewardLife_Button = Common/Button  at 196 0  size 376 132
        Image Sprite=Common/Images/ButtonTeal
        @Label  at 0 30  size -40 -70
          Text Size=38 Style=Look/OutlinedTeal
          UITextControl textID=LIFE_VIDEO
        /Price  at 0 -24  size 300 54
          Row Gap=12
          /Video  size 54 54
            Image Sprite=Common/Images/Icon/Video TakesTouches=no
          /VideosLeft  size 100 52
            Text Font=Fonts/Title Size=40 Style=Look/OutlinedTeal Color=paper Breaks=no TakesTouches=no
            TextFit Wide
    /Friends  size 800 112
      /SendLife_Button = Common/Button  at -196 0  size 376 112
        Image Sprite=Common/Images/ButtonPlum
        @Label  at 34 6  size -110 -24
          Text Size=36
          UITextControl textID=FRIENDS_SEND_TITLE
        /Gift  anchor left  at 62 6  size 68 68
          Image Sprite=Common/Images/Icon/Gift TakesTouches=no
      /RequestLife_Button = Common/Button  at 196 0  size 376 112
        Image Sprite=Common/Images/ButtonPlum
        @Label  at 34 6  size -110 -24
          Text Size=36
          UITextControl textID=FRIENDS_ASK_TITLE
        /Letter  anchor left  at 62 6  size 68 68
          Image Sprite=Common/Images/Icon/Mail TakesTouches=no
  /Help = Common/Help  anchor top-left  at 76 -104
    ButtonOpenSupportService PublishId=lives
  /CloseButton  anchor top-right  at -18 -18  size 84 84
    Image Sprite=Common/Images/Close
    Button Clicked=@:Close
    BackKeyEventComponent
    PressMotion
