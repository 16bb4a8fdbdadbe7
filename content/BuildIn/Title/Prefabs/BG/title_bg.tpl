// The title's moving picture: the whole cast comes up out of the garden, and the name falls into place.
TitleBackground
Animator Asset=BuildIn/Title/Prefabs/BG/title_bg
AnimationEvent
/Ground
  SpriteRenderer Sprite=BuildIn/Title/Images/Ground
  CoverView
/Cast
  ScreenAnchor ankerType=Bottom
  /People
    GroundView Largest=1.22
    /Carlos  at -6.02 2.67
      /Figure  scale 0.918
        SpriteRenderer Sprite=BuildIn/Title/Images/Carlos Order=2
    /Jack  at 6.08 2.77
      /Figure  scale 0.918
        SpriteRenderer Sprite=BuildIn/Title/Images/Jack Order=2
    /Ormand  at -3.02 2.21
      /Figure  scale 0.885
        SpriteRenderer Sprite=BuildIn/Title/Images/Ormand Order=3
    /Sasuke  at 3.28 1.63
      /Figure  scale 0.754
        SpriteRenderer Sprite=BuildIn/Title/Images/Sasuke Order=3
    /Lily  at 0.03 1.95
      /Figure  scale 1.000
        SpriteRenderer Sprite=BuildIn/Title/Images/Lily Order=4
    /Flowers  at 0 0.35
      SpriteRenderer Sprite=BuildIn/Title/Images/Flowers Order=6
/Petals = BuildIn/Title/Prefabs/BG/Petals
/Name  at 0 3.05
  GroundView Largest=2
  /Rays  scale 2.6
    SpriteRenderer Sprite=Common/Images/Rays Color=paper/35 Order=8
  /Logo
    SpriteRenderer Sprite=BuildIn/Title/Images/Logo Order=9
    /Ribbon  at 0 -1.9
      Text Font=Fonts/Title Size=62 Color=paper Breaks=no Order=10
      UITextControl textID=BT9319
// All of it comes out of the dark at once.
/Veil
  SpriteRenderer Sprite=Common/Images/White Stretched=60,60 Color=black/0 Order=50
