// Shows a film over everything but dialogs.
VideoPlayer Stage=@Film ProgressBar=@Screen/Progress Bar=@Screen/Progress/Bar Percent=@Screen/Progress/Percent SkipButton=@Screen/Button_Skip
/Film
/Screen  size 1920 1080
  Canvas SortingLayer=FrontUI_3 Order=10
  /Tap  fill -40
    Image Color=black/0
    Button Clicked=@:OnScreenTap
  /Progress  anchor bottom  at 0 70  size 900 44
    CanvasGroup TakesTouches=no
    Image Sprite=Common/Images/PanelDark
    /Bar  fill 8
      Image Sprite=Common/Images/GaugeFillAmber Fill=FromLeft FillAmount=0
    /Percent  fill 0
      Text Font=Fonts/Title Size=28 Style=Look/Outlined Color=paper
  /Button_Skip = Common/Button  anchor top-right  at -190 -80  size 300 100  inactive
    Image Sprite=Common/Images/ButtonTeal
    Button Clicked=@:OnSkip
    @Label
      Text Size=36
      UITextControl textID=BT9310
