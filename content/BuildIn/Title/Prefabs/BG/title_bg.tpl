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
    /Carlos  at -6.15 3.85
      /Figure  scale 0.76
        SpriteRenderer Sprite=BuildIn/Title/Images/Carlos Order=2
    /Jack  at 6.15 3.85
      /Figure  scale 0.76
        SpriteRenderer Sprite=BuildIn/Title/Images/Jack Order=2
    /Ormand  at -3.15 3.61
      /Figure  scale 0.70
        SpriteRenderer Sprite=BuildIn/Title/Images/Ormand Order=3
    /Sasuke  at 3.10 3.25
      /Figure  scale 0.61
        SpriteRenderer Sprite=BuildIn/Title/Images/Sasuke Order=3
    /Lily  at 0.00 3.77
      /Figure  scale 0.74
        SpriteRenderer Sprite=BuildIn/Title/Images/Lily Order=4
    /Flowers  at 0 0
      SpriteRenderer Sprite=BuildIn/Title/Images/Flowers Order=5
    /Hedge
      /Middle
        SpriteRenderer Sprite=BuildIn/Title/Images/Hedge Order=6
      /Left  at -12.8 0
        SpriteRenderer Sprite=BuildIn/Title/Images/Hedge Order=6
      /Right  at 12.8 0
        SpriteRenderer Sprite=BuildIn/Title/Images/Hedge Order=6
/Petals = BuildIn/Title/Prefabs/BG/Petals
/Name  at 0 3.3
  GroundView Largest=2
  /Rays  scale 2.6
    SpriteRenderer Sprite=Common/Images/Rays Color=paper/35 Order=1
  /Logo
    SpriteRenderer Sprite=BuildIn/Title/Images/Logo Order=9
    /Ribbon  at 0 -1.9
      Text Font=Fonts/Title Size=62 Color=paper Breaks=no Order=10
      UITextControl textID=BT9319
// All of it comes out of the dark at once.
/Veil
  SpriteRenderer Sprite=Common/Images/White Stretched=60,60 Color=black/0 Order=50
