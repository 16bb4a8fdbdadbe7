// The second case: a blue tulip, which there cannot be, and nobody has planted it.
Animator Asset=BuildIn/Video/Films/tavi_edit_B
FilmSound Sound=BuildIn/Video/Films/MusicB
/Garden
  /Evening  scale 0.94
    SpriteRenderer Sprite=BuildIn/Video/Images/Evening
  /Night  scale 0.94
    SpriteRenderer Sprite=BuildIn/Video/Images/Night Color=paper/0 Order=1
  /Rosalind  at 2.5 -1.4
    SpriteRenderer Sprite=BuildIn/Video/Images/Rosalind Order=3
  /Ormand  at -7.4 -1.3
    SpriteRenderer Sprite=BuildIn/Title/Images/Ormand Order=3
    /Can  at 2.0 0.3  scale 0.85
      SpriteRenderer Sprite=BuildIn/Video/Images/Can Order=5
      /Water  at 1.9 0.2
        ParticleSystem Sprite=BuildIn/Video/Images/Drop Order=4 Delay=1.6 Duration=4.6 StaysBehind Rate=45 Area=0.5,0.2 Life=0.8,1 Speed=1,2 Spread=20 Gravity=9 Size=0.14,0.24 Fades=[0:1 0.8:1 1:0] Grows=[0:1 1:1]
  /Glow  at 0.7 -1.9  scale 1.9
    SpriteRenderer Sprite=BuildIn/Video/Images/Glow Color=paper/0 Order=5
  /Star  at 5.2 6.4  scale 0.3
    SpriteRenderer Sprite=BuildIn/Video/Images/Glow Order=8
    ParticleSystem Sprite=BuildIn/Video/Images/Glow Order=8 Loops StaysBehind Rate=40 Life=0.4,0.7 Speed=0.1,0.4 Size=0.25,0.5 Glows
  /Sparks  at 0.7 -1.9  inactive
    ParticleSystem Sprite=Common/Images/Effect/Star Order=9 Burst=26 Life=0.7,1.3 Speed=2,6 Drag=2 Size=0.2,0.45 Spin=-90,90 Colors=[paper sky #9fc0ff] Glows
  /Tulip0  at -8.2 -4.7
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipPink Color=#eadff2 Order=6
  /Tulip1  at -6.4 -4.45
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipGold Color=#eadff2 Order=7
  /Tulip2  at -4.7 -4.7
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipRed Color=#eadff2 Order=6
  /Tulip3  at -2.9 -4.45
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipPink Color=#eadff2 Order=7
  /Tulip4  at -1.1 -4.7
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipGold Color=#eadff2 Order=6
  /Tulip5  at 0.7 -4.45  scale 0
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipBlue Order=7
  /Tulip6  at 2.5 -4.7
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipPink Color=#eadff2 Order=6
  /Tulip7  at 4.3 -4.45
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipGold Color=#eadff2 Order=7
  /Tulip8  at 6.1 -4.7
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipRed Color=#eadff2 Order=6
  /Tulip9  at 7.9 -4.45
    SpriteRenderer Sprite=BuildIn/Video/Images/TulipPink Color=#eadff2 Order=7
/Wall  inactive
  /Board  scale 0.94
    SpriteRenderer Sprite=BuildIn/Video/Images/Board
  /House  at -6.5 4.3
    SpriteRenderer Sprite=BuildIn/Video/Images/PhotoHouse Order=2
  /Square  at -0.9 4.7
    SpriteRenderer Sprite=BuildIn/Video/Images/PhotoSquare Order=2
  /Greenhouse  at 4.7 4.3
    SpriteRenderer Sprite=BuildIn/Video/Images/PhotoGreenhouse Order=2
  /Question  at 6.0 0.5
    SpriteRenderer Sprite=BuildIn/Video/Images/Question Order=2
  /Thread0  at -6.5 4.3  turn 4.1
    SpriteRenderer Sprite=BuildIn/Video/Images/Thread Order=4
  /Thread1  at -0.9 4.7  turn -4.1
    SpriteRenderer Sprite=BuildIn/Video/Images/Thread Order=4
  /Thread2  at 4.7 4.3  turn -71.1
    SpriteRenderer Sprite=BuildIn/Video/Images/Thread Order=4
  /Lily  at 0 -11
    SpriteRenderer Sprite=BuildIn/Title/Images/Lily Order=6
/Lens  at 0 -1.3  scale 3.4  inactive
  SpriteRenderer Sprite=BuildIn/Video/Images/Lens Order=18
  /Left  at -1005.9 0
    SpriteRenderer Sprite=Common/Images/White Color=#0d1a24 Stretched=2000,2000 Order=18
  /Right  at 1005.9 0
    SpriteRenderer Sprite=Common/Images/White Color=#0d1a24 Stretched=2000,2000 Order=18
  /Above  at 0 1005.9
    SpriteRenderer Sprite=Common/Images/White Color=#0d1a24 Stretched=2000,2000 Order=18
  /Below  at 0 -1005.9
    SpriteRenderer Sprite=Common/Images/White Color=#0d1a24 Stretched=2000,2000 Order=18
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
    UITextControl textID=BT9315
    CanvasGroup Alpha=0
  /Line1 = BuildIn/Video/Films/Line  anchor bottom  at 0 70
    UITextControl textID=BT9316
    CanvasGroup Alpha=0
  /Line2 = BuildIn/Video/Films/Line  anchor bottom  at 0 70
    UITextControl textID=BT9317
    CanvasGroup Alpha=0
  /Line3 = BuildIn/Video/Films/Line  anchor bottom  at 0 70
    UITextControl textID=BT9318
    CanvasGroup Alpha=0
