// A card in place of an advert: three tulips are watered, and grow.
size 1920 1080
Canvas IsOverlay Order=90 Grows=1.5
AdvertCard
Button Clicked=.:Skip
Animator Asset=BuildIn/Advert/Advert
SeComponent AudioClip=[BuildIn/Advert/Grow1 BuildIn/Advert/Grow2 BuildIn/Advert/Grow3 BuildIn/Advert/Tune]
/Ground  fill -40
  Image Color=plum-dark
/Rays  at 0 60  size 1500 1500
  Image Sprite=Common/Images/Rays Color=paper/20
/Tulip0  at -360 -250  pivot bottom  scale 1.45
  Image Sprite=BuildIn/Video/Images/TulipPink
/Tulip1  at 0 -250  pivot bottom  scale 1.65
  Image Sprite=BuildIn/Video/Images/TulipGold
/Tulip2  at 360 -250  pivot bottom  scale 1.45
  Image Sprite=BuildIn/Video/Images/TulipRed
/Can  at -1800 370  size 400 400
  /Drops  at 190 -90  size 10 10  inactive
    /Drop0  at -22 0
      Image Sprite=BuildIn/Video/Images/Drop
    /Drop1  at 6 0
      Image Sprite=BuildIn/Video/Images/Drop
    /Drop2  at 34 0
      Image Sprite=BuildIn/Video/Images/Drop
  /Picture
    Image Sprite=BuildIn/Video/Images/Can
/Words  at 0 -340  size 1300 140
  Text Font=Fonts/Title Size=54 SmallestSize=30 Style=Look/Outlined Color=paper
  UITextControl textID=BT9309
/Closer  anchor top-right  at -216 -90  size 110 110  inactive
  Image Sprite=Common/Images/Close
/Seconds  anchor top-right  at -90 -90  size 110 110
  Image Sprite=Common/Images/RoundTeal
  /Words  fill 10  at 0 4
    Text Font=Fonts/Title Size=48 Style=Look/Outlined Color=paper
