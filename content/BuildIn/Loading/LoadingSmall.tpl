size 1920 1080
Canvas IsOverlay Order=90 Grows=1.5
/Panel  anchor bottom-right  at -264 106  size 440 116
  Image Sprite=Common/Images/PanelDark TakesTouches=no
/Glass  anchor bottom-right  at -120 110  size 96 96
  Animator Asset=BuildIn/Loading/LoadingSmall IsUnscaled
  Image Sprite=Common/Images/Icon/Clock TakesTouches=no
/Image_Font_Loading  anchor bottom-right  at -312 108  size 250 60
  Text Font=Fonts/Title Size=38 Style=Look/OutlinedTeal Color=cream Align=Right TakesTouches=no
  UITextControl textID=BT9302
/Image_Font_Connecting  anchor bottom-right  at -312 108  size 250 60  inactive
  Text Font=Fonts/Title Size=38 Style=Look/OutlinedTeal Color=cream Align=Right TakesTouches=no
  UITextControl textID=BT9303
