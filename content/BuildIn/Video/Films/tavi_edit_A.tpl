// The opening: who waters the tulips at midnight?
Animator Asset=BuildIn/Video/Films/tavi_edit_A
FilmSound Sound=BuildIn/Video/Films/Music
/Night  scale 0.94
  SpriteRenderer Sprite=BuildIn/Video/Images/Night
/Garden  at 0 0.9
  /Tulip0  at -8.2 -5.6  scale 0.6
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipPink Color=#ccd4f7 Order=6
  /Tulip1  at -6.4 -5.35  scale 0.6
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipGold Color=#ccd4f7 Order=7
  /Tulip2  at -4.7 -5.6  scale 0.6
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipRed Color=#ccd4f7 Order=6
  /Tulip3  at -2.9 -5.35  scale 0.6
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipPink Color=#ccd4f7 Order=7
  /Tulip4  at -1.1 -5.6  scale 0.6
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipGold Color=#ccd4f7 Order=6
  /Tulip5  at 0.7 -5.35  scale 0.6
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipRed Color=#ccd4f7 Order=7
  /Tulip6  at 2.5 -5.6  scale 0.6
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipPink Color=#ccd4f7 Order=6
  /Tulip7  at 4.3 -5.35  scale 0.6
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipGold Color=#ccd4f7 Order=7
  /Tulip8  at 6.1 -5.6  scale 0.6
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipRed Color=#ccd4f7 Order=6
  /Tulip9  at 7.9 -5.35  scale 0.6
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipPink Color=#ccd4f7 Order=7
/Can  at -10 1.4
  SpriteRenderer Sprite=BuildIn/Video/Images/Can Color=#d4dbf8 Order=12
  /Water  at 1.9 0.2
    ParticleSystem Sprite=BuildIn/Video/Images/Drop Order=11 Delay=2.3 Duration=5.3 StaysBehind Rate=26 Area=0.5,0.2 Life=0.8,1.1 Speed=1,2 Spread=20 Gravity=9 Size=0.14,0.24 Fades=[0:1 0.8:1 1:0] Grows=[0:1 1:1]
/Lily  at 0 -11
  SpriteRenderer Sprite=BuildIn/Video/Images/LilyOpen Order=14
  /Eye  at 0.674 1.043  scale 0
    SpriteRenderer Sprite=BuildIn/Video/Images/EyeOpen Order=15
  /Arm  at 1.445 -2.408
    SpriteRenderer Sprite=BuildIn/Video/Images/LilyGlass Order=16
// The light of a lantern goes by.
/Light  at -14 0  scale 6
  SpriteRenderer Sprite=BuildIn/Video/Images/Glow Color=amber/0 Order=13 Glows
// Whoever stands in front of the flowers ends below their leaves, and so does the picture; in wide windows the words hide this.
/Edge  at 0 -9.6
  SpriteRenderer Sprite=Common/Images/White Stretched=60,10 Color=#0b1320 Order=18
/Black  scale 240
  SpriteRenderer Sprite=Common/Images/White Color=black/0 Order=20
/Words  size 1920 1080
  Canvas SortingLayer=FrontUI_2
  /Strip  anchor 0..1 0  at 0 50  size 80 180
    Image Color=#16203f TakesTouches=no
  /Line0 = BuildIn/Video/Films/Line  anchor bottom  at 0 70
    UITextControl textID=BT9311
    CanvasGroup Alpha=0
  /Line1 = BuildIn/Video/Films/Line  anchor bottom  at 0 70
    UITextControl textID=BT9312
    CanvasGroup Alpha=0
  /Line2 = BuildIn/Video/Films/Line  anchor bottom  at 0 70
    UITextControl textID=BT9313
    CanvasGroup Alpha=0
  /Line3 = BuildIn/Video/Films/Line  anchor bottom  at 0 70
    UITextControl textID=BT9314
    CanvasGroup Alpha=0
