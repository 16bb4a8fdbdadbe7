// The lives, and how to get more.
base Common/Window
Canvas SortingLayer=UI_1
UILifeWindow
@BackGround active
  Button Clicked=@:Close Tints=no
@Base  size 860 800
@Base/Header  size 600 104
@Base/Header/Title
  UITextControl
@Base
  /Rays  at 0 150  size 460 460
    Image Sprite=Common/Images/Rays Color=amber/35 TakesTouches=no
    ImageRotateInfinity
  /Heart  at 0 160  size 250 250
    Animator Asset=Adventure/Prefabs/Popup/LifeWindow
    Image Sprite=Puzzle/Images/UI/Heart KeepsShape TakesTouches=no
    /Number  at 0 8  size 160 130
      Text Font=Fonts/Title Size=104 SmallestSize=50 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
    /Unlimited  at 0 8  size 160 130  inactive
      Text Words=∞ Font=Fonts/Title Size=104 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
  /Next  at 0 -10  size 280 70
    Image Sprite=Common/Images/PanelDark TakesTouches=no
    /Clock  anchor left  at 44 0  size 52 52
      Image Sprite=Common/Images/Icon/Clock TakesTouches=no
    /Time  at 26 0  size 180 52
      Text Font=Fonts/Title Size=40 SmallestSize=24 Style=Look/OutlinedTeal Color=paper Breaks=no TakesTouches=no
  /Words  at 0 -104  size 740 100
    Text Font=Fonts/Body Size=40 SmallestSize=24 Color=ink TakesTouches=no
    UITextControl
  /Ways  anchor bottom  at 0 120  size 800 150
    /RecoveryLife_Button = Common/Button  at -196 0  size 376 132
      @Label  at 0 30  size -40 -70
        Text Size=38
        UITextControl textID=LIFE_REFILL
      /Coin  at -64 -24  size 54 54
        Image Sprite=Common/Images/Icon/Coin TakesTouches=no
      /RecoveryLifeUseNum_Text  at 24 -24  size 130 52
        Text Font=Fonts/Title Size=42 SmallestSize=26 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
    /AdRewardLife_Button = Common/Button  at 196 0  size 376 132
      Image Sprite=Common/Images/ButtonTeal
      @Label  at 0 30  size -40 -70
        Text Size=38 Style=Look/OutlinedTeal
        UITextControl textID=LIFE_VIDEO
      /Video  at -50 -24  size 54 54
        Image Sprite=Common/Images/Icon/Video TakesTouches=no
      /VideosLeft  at 26 -24  size 100 52
        Text Font=Fonts/Title Size=40 SmallestSize=26 Style=Look/OutlinedTeal Color=paper Breaks=no TakesTouches=no
  /CloseButton  anchor top-right  at -18 -18  size 84 84
    Image Sprite=Common/Images/Close
    Button Clicked=@:Close
    BackKeyEventComponent
    PressMotion
