// A card in place of an advert.
size 1920 1080
Canvas IsOverlay Order=90 Grows=1.5
AdvertCard Seconds=@Seconds/Words
Button Clicked=.:Skip
/Ground  fill -40
  Image Color=plum-dark
/Rays  at 0 60  size 1500 1500
  Image Sprite=Common/Images/Rays Color=paper/20
/Tulip0  at -260 -40  scale 1.15
  Image Sprite=BuildIn/Video/Images/TulipPink
/Tulip1  at 260 -40  scale 1.15
  Image Sprite=BuildIn/Video/Images/TulipRed
/Tulip2  at 0 -60  scale 1.3
  Image Sprite=BuildIn/Video/Images/TulipGold
/Picture  at 0 150  size 400 400
  Animator Asset=BuildIn/DownloadUI/DownloadUI
  /Drop0  at 92 36  scale 0.5
    Image Sprite=BuildIn/Video/Images/Drop
  /Drop1  at 126 0  scale 0.6
    Image Sprite=BuildIn/Video/Images/Drop
  /Drop2  at 60 -18  scale 0.55
    Image Sprite=BuildIn/Video/Images/Drop
  /Can  at -80 135  turn -24
    Image Sprite=BuildIn/Video/Images/Can
/Words  at 0 -300  size 1300 140
  Text Font=Fonts/Title Size=54 SmallestSize=30 Style=Look/Outlined Color=paper
  UITextControl textID=BT9309
/Seconds  anchor top-right  at -90 -90  size 110 110
  Image Sprite=Common/Images/RoundTeal
  /Words  fill 10  at 0 4
    Text Font=Fonts/Title Size=48 Style=Look/Outlined Color=paper
