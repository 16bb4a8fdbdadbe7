// Pages of words to scroll. Their tabs stand on the window's upper rim.
size 1920 1080
Canvas SortingLayer=UI_0 Order=20 Grows=1.5
UIWebViewPaperWindowController
/BackGround  fill -40
  Image Color=black/50
/Base  at 0 -30  size 1200 880
  Animator Asset=Common/Window
  WindowMotion
  CanvasGroup
  /Paper  fill 0
    Image Sprite=Common/Images/Panel
  /Tabs  anchor top-left  pivot bottom-left  at 60 -3  size 1000 88
    Row Gap=8 Lean=0,0
    /Tab  size 360 88  inactive
      UIWebViewTab
      Image Sprite=Common/Images/TabOff
      Button Tints=no
      ButtonTapSeComponent
      // It covers the paper's rim.
      /Chosen  anchor 0..1 0..1  at 0 -4  size 0 8
        Image Sprite=Common/Images/TabOn TakesTouches=no
      /Caption  fill 16  at 0 -2
        Text Font=Fonts/Title Size=38 SmallestSize=22 Color=ink TakesTouches=no Breaks=no
        UITextControl
  /View  at 0 0  size 1080 760
    Image Color=paper/1
    RectMask
    ScrollView Content=@Base/View/Words VerticalBar=@Base/Bar
    UIWebViewController
    /Words  anchor top  pivot top  size 1040 1500
      Text Font=Fonts/Body Size=40 Color=ink Align=Left Stand=Top LineSpacing=1.25 TakesTouches=no
      TextFit
  /Bar  at 558 0  size 24 740
    Image Sprite=Common/Images/ScrollTrack
    Slider Handle=@Base/Bar/Handle Stands
    /Handle  size 24 120
      Image Sprite=Common/Images/ScrollHandle
  /CloseButton  anchor top-right  at -18 -18  size 84 84
    Image Sprite=Common/Images/Close
    Button Clicked=@:Close
    BackKeyEventComponent
    PressMotion
