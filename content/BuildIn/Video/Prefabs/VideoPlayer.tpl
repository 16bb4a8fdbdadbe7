// Shows a film over everything but dialogs.
VideoPlayer
/Film
  SortingGroup SortingLayer=FrontUI_3 Order=9
  // Where a high window shows more than the picture.
  /Above  at 0 1006.1
    SpriteRenderer Sprite=Common/Images/White Color=#0b1220 Stretched=4000,2000 Order=100
  /Below  at 0 -1006.1
    SpriteRenderer Sprite=Common/Images/White Color=#0b1220 Stretched=4000,2000 Order=100
/Screen  size 1920 1080
  Canvas SortingLayer=FrontUI_3 Order=10 Grows=1.2
  /Tap  fill -40
    Image Color=black/0
    Button Clicked=@:OnScreenTap
  /Progress  anchor top  at 0 -80  size 900 60
    CanvasGroup TakesTouches=no
    Image Sprite=Common/Images/PanelDark
    /Bar  anchor left  pivot left  at 9 0  size 882 42  scale 0 1
      Image Sprite=Common/Images/GaugeFillAmber
    /Percent  fill 0
      Text Words="0.00%" Font=Fonts/Title Size=36 Style=Look/Outlined Color=paper
  // Beside the words, where no film shows anything.
  /Button_Skip = Common/Button  anchor bottom-right  at -140 58  size 240 88  inactive
    Image Sprite=Common/Images/ButtonTeal
    Button Clicked=@:OnSkip
    BackKeyEventComponent
    @Label
      Text Size=36
      UITextControl textID=BT9310
