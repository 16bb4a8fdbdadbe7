// A card in place of an advert.
size 1920 1080
Canvas IsOverlay Order=90 Grows=1.5
AdvertCard Seconds=@Seconds/Words
Button Clicked=.:Skip
/Ground  fill -40
  Image Color=plum-dark
/Rays  at 0 60  size 1500 1500
  Image Sprite=Common/Images/Rays Color=paper/20
/Picture  at 0 110  size 560 560
  Animator Asset=BuildIn/DownloadUI/DownloadUI
  Image Sprite=Common/Images/Reward/ChestOpen
/Words  at 0 -300  size 1300 140
  Text Font=Fonts/Title Size=54 SmallestSize=30 Style=Look/Outlined Color=paper
  UITextControl textID=BT9309
/Seconds  anchor top-right  at -90 -90  size 110 110
  Image Sprite=Common/Images/RoundTeal
  /Words  fill 10  at 0 4
    Text Font=Fonts/Title Size=48 Style=Look/Outlined Color=paper
