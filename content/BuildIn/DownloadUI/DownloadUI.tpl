// How far a download is.
size 1920 1080
Canvas SortingLayer=UI_0 Order=5 Grows=1.5
DownloadUI
/Ground  fill -40
  Image Color=black/30 TakesTouches=no
/Detective  at 0 150  size 380 380
  Animator Asset=BuildIn/DownloadUI/DownloadUI
  Image Sprite=Common/Images/Detective
/Bar  at 0 -190  size 1000 72
  Image Sprite=Common/Images/PanelDark
  /Mask_Pivot  anchor left  pivot left  at 10 0  size 980 52
    Image Sprite=Common/Images/GaugeFillAmber
  /Numerator_Text  fill 0  at 0 2
    Text Font=Fonts/Title Size=38 Style=Look/Outlined Color=paper
    UITextControl textID=BT9307
/Words  at 0 -290  size 1200 60
  Text Font=Fonts/Title Size=40 SmallestSize=24 Style=Look/OutlinedTeal Color=cream
  UITextControl textID=BT9308
