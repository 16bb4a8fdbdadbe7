// The title's buttons.
size 1920 1080  fill 0
Canvas Grows=1.5
UITitle
CanvasGroup
Animator Asset=BuildIn/Title/Prefabs/UI/Come
/Button_Start = Common/Button  anchor bottom  at 0 84  size 480 128
  Animator Asset=BuildIn/Title/Prefabs/UI/Start
  Button Clicked=@:OnClick_PlayButton
  @Label
    Text Size=62
    UITextControl textID=BT9304
/Button_Support = Common/Button  anchor bottom-right  at -190 70  size 300 100
  Image Sprite=Common/Images/ButtonTeal
  Button Clicked=@:OnClick_Support
  @Label
    Text Size=40
    UITextControl textID=BT9305
/Button_Facebook = Common/Button  anchor bottom-left  at 210 70  size 340 100
  Image Sprite=Common/Images/ButtonPlum
  Button Clicked=@:OnClick_Facebook
  @Label
    Text Size=40
    UITextControl textID=BT9306
/Version  anchor top-right  at -174 -30  size 300 40
  Text Font=Fonts/Body Size=34 Color=ink/80 Align=Right TakesTouches=no
