// A present in the box.
size 1060 160
MailItem
Animator Asset=Adventure/Prefabs/Popup/Present/MailItem
SeComponent AudioClip=[Sound/SE/SE_A_C006_N002_V001]
CanvasGroup
/Paper  anchor 0..1 0.5  size 0 148
  Image Sprite=Common/Images/Row TakesTouches=no
  /Icon  anchor left  at 84 0  size 112 112
    Image KeepsShape TakesTouches=no
  /Count  anchor left  at 126 -38  size 110 52
    Text Font=Fonts/Title Size=38 SmallestSize=22 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
  /Title  at -54 40  size 580 50
    Text Font=Fonts/Title Size=38 SmallestSize=24 Color=ink Align=Left Breaks=no TakesTouches=no
  /Message  at -48 -23  size 592 76
    Text Font=Fonts/Body Size=34 SmallestSize=22 Color=ink Align=Left Stand=Top TakesTouches=no
  /Button_Receive = Common/Button  anchor right  at -152 18  size 264 92
    Image Sprite=Common/Images/ButtonTeal
    Button DisabledColor=white DisabledSprite=Common/Images/ButtonGrey
    @Label
      Text Size=38 Style=Look/OutlinedTeal
      UITextControl
  /Days  anchor right  at -152 -48  size 264 36
    Text Font=Fonts/Body Size=31 SmallestSize=22 Color=ink/80 Breaks=no TakesTouches=no
