// The player's account: what it is good for, whose place it takes, how to leave it.
size 1920 1080
Canvas IsOverlay Order=80 Grows=1.5
UIFacebookDialog
/BackGround  fill -40
  Image Color=black/50
  Button Tints=no Clicked=@:OnClickCancel
/Base  size 1080 760
  Animator Asset=Common/Window
  WindowMotion
  CanvasGroup
  Image Sprite=Common/Images/Panel
  /Header  anchor top  at 0 -6  size 700 104
    Image Sprite=Common/Images/Ribbon
    /Text_Title  fill 16  at 0 4
      Text Font=Fonts/Title Size=46 SmallestSize=24 Style=Look/Outlined Color=paper
      UITextControl textID=BT9306
  /Info  fill 0  inactive
    /Safe = BuildIn/FacebookDialog/Reason  at 0 140
      @Icon
        Image Sprite=Common/Images/Icon/Lock
      @Words
        UITextControl textID=BT9233
    /Lives = BuildIn/FacebookDialog/Reason  at 0 -30
      @Icon
        Image Sprite=Common/Images/Icon/Heart
      @Words
        UITextControl textID=BT9238
  /ConfirmLink  fill 0  inactive
    /Question  at 0 210  size 940 140
      Text Font=Fonts/Body Size=52 SmallestSize=24 Color=ink LineSpacing=1.15 TakesTouches=no
      UITextControl textID=BT9234
    /Device = BuildIn/ProgressDialog/Card  at -243 -108
      Button Clicked=@:OnClickCancel
      @Label
        UITextControl textID=BT9115
    /Account = BuildIn/ProgressDialog/Card  at 243 -108
      Button Clicked=@:OnClickOK
      @Label
        UITextControl textID=BT9116
  /Unlink = BuildIn/FacebookDialog/Reason  at 0 60  inactive
    @Words
      UITextControl textID=BT9239
  /Answers  fill 0
    /Button_OK = Common/Button  anchor bottom  at -200 118
      Button Clicked=@:OnClickOK
      @Label
        UITextControl textID=BT9110
    /Button_Cancel = Common/Button  anchor bottom  at 200 118
      Image Sprite=Common/Images/ButtonPlum
      Button Clicked=@:OnClickCancel
      @Label
        UITextControl textID=BT9102
  /Help = Common/Help  anchor top-left  at 76 -104
    ButtonOpenSupportService Type=FAQSection PublishId=device
  /CloseButton  anchor top-right  at -18 -18  size 84 84
    Image Sprite=Common/Images/Close
    Button Clicked=@:OnClickCancel
    BackKeyEventComponent
    PressMotion
