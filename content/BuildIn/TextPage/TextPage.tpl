// A long text to scroll.
size 1920 1080
Canvas SortingLayer=UI_0 Order=20 Grows=1.5
UITextPage Title=@Base/Header/Title Page=@Base/View/Words Bar=@Base/Bar
/BackGround  fill -40
  Image Color=black/50
/Base  size 1200 900
  Animator Asset=Common/Window
  CanvasGroup
  Image Sprite=Common/Images/Panel
  /Header  anchor top  at 0 -6  size 640 104
    Image Sprite=Common/Images/Ribbon
    /Title  fill 16  at 0 4
      Text Font=Fonts/Title Size=44 SmallestSize=24 Style=Look/Outlined Color=paper
      UITextControl
  /View  at 0 -10  size 1080 720
    Image Color=paper/1
    RectMask
    ScrollView Content=@Base/View/Words VerticalBar=@Base/Bar
    /Words  anchor top  pivot top  size 1040 1500
      Text Font=Fonts/Body Size=40 Color=ink Align=Left Stand=Top LineSpacing=1.25 TakesTouches=no
      TextFit
      UITextControl
  /Bar  at 558 -10  size 24 700
    Image Sprite=Common/Images/ScrollTrack
    Slider Handle=@Base/Bar/Handle Stands
    /Handle  size 24 120
      Image Sprite=Common/Images/ScrollHandle
  /CloseButton  anchor top-right  at -18 -18  size 84 84
    Image Sprite=Common/Images/Close
    Button Clicked=@:Close
    PressMotion
