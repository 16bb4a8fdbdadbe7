// A new player agrees to the terms.
size 1920 1080
Canvas SortingLayer=UI_0 Order=10 Grows=1.5
UIStartUpInformationController termsViewProperty={titleID=BT9401 url=text:BT9402} policyViewProperty={titleID=BT9403 url=text:BT9404}
/BackGround  fill -40
  Image Color=black/50
/Base  size 980 620
  Animator Asset=Common/Window
  WindowMotion
  CanvasGroup
  Image Sprite=Common/Images/Panel
  /Header  anchor top  at 0 -6  size 560 104
    Image Sprite=Common/Images/Ribbon
    /Title  fill 16  at 0 4
      Text Font=Fonts/Title Size=48 SmallestSize=26 Style=Look/Outlined Color=paper
      UITextControl textID=BT9405
  /Words  at 0 110  size 820 150
    Text Font=Fonts/Body Size=52 SmallestSize=26 Color=ink LineSpacing=1.15
    UITextControl textID=BT9406
  /Button_Terms = Common/Button  at -210 -50  size 390 110
    Image Sprite=Common/Images/ButtonTeal
    Button Clicked=@:OpenTerms
    @Label
      Text Size=42
      UITextControl textID=BT9401
  /Button_Policy = Common/Button  at 210 -50  size 390 110
    Image Sprite=Common/Images/ButtonTeal
    Button Clicked=@:OpenPolicy
    @Label
      Text Size=42
      UITextControl textID=BT9403
  /Button_OK = Common/Button  anchor bottom  at 0 110  size 420 124
    Button Clicked=@:Agree
    @Label
      Text Size=48
      UITextControl textID=BT9407
