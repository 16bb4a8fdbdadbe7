// The stage is won.
Animator Asset=Puzzle/Prefabs/PuzzleResult/PuzzleResult_Logo
/Rays  at 1.4 0.6  scale 0
  SpriteRenderer Sprite=Common/Images/Rays Order=1 Color=amber/55 Glows
/Flash  at 1.4 0.6  scale 0
  SpriteRenderer Sprite=Puzzle/Images/Effect/Glow Order=3 Color=amber-light Glows
// Petals float, leaves follow, ribbons are the first to come down.
/Confetti  at 0.5 -6
  /Petals
    ParticleSystem Frames=[Common/Images/Effect/FallingPetal1 Common/Images/Effect/FallingPetal2 Common/Images/Effect/FallingPetal3 Common/Images/Effect/FallingPetal2 Common/Images/Effect/FallingPetal1 Common/Images/Effect/FallingPetal2 Common/Images/Effect/FallingPetal3 Common/Images/Effect/FallingPetal2 Common/Images/Effect/FallingPetal1 Common/Images/Effect/FallingPetal2 Common/Images/Effect/FallingPetal3 Common/Images/Effect/FallingPetal2 Common/Images/Effect/FallingPetal1 Common/Images/Effect/FallingPetal2 Common/Images/Effect/FallingPetal3 Common/Images/Effect/FallingPetal2 Common/Images/Effect/FallingPetal1 Common/Images/Effect/FallingPetal2 Common/Images/Effect/FallingPetal3 Common/Images/Effect/FallingPetal2 Common/Images/Effect/FallingPetal1] Order=2 Burst=46 Area=18,0.5 Life=2.4,3.4 Speed=11,22 Drag=1.3 Gravity=7 Size=0.36,0.66 Spin=-150,150 Colors=[strawberry tulip #ffd0e4 lemon amber] Duration=0.1 Spread=40 Tumbles Fades=[0:1 0.85:1 1:0] Grows=[0:1 1:1]
  /Leaves
    ParticleSystem Frames=[Common/Images/Effect/FallingLeaf2 Common/Images/Effect/FallingLeaf1 Common/Images/Effect/FallingLeaf2 Common/Images/Effect/FallingLeaf3 Common/Images/Effect/FallingLeaf2 Common/Images/Effect/FallingLeaf1 Common/Images/Effect/FallingLeaf2 Common/Images/Effect/FallingLeaf3 Common/Images/Effect/FallingLeaf2 Common/Images/Effect/FallingLeaf1 Common/Images/Effect/FallingLeaf2 Common/Images/Effect/FallingLeaf3 Common/Images/Effect/FallingLeaf2 Common/Images/Effect/FallingLeaf1 Common/Images/Effect/FallingLeaf2 Common/Images/Effect/FallingLeaf3 Common/Images/Effect/FallingLeaf2] Order=2 Burst=30 Area=18,0.5 Life=2,3 Speed=12,23 Drag=1 Gravity=9 Size=0.36,0.62 Spin=-220,220 Colors=[kiwi leaf #b6ea62] Duration=0.1 Spread=40 Tumbles Fades=[0:1 0.85:1 1:0] Grows=[0:1 1:1]
  /Ribbons
    ParticleSystem Frames=[Common/Images/Effect/FallingRibbon1 Common/Images/Effect/FallingRibbon2 Common/Images/Effect/FallingRibbon3 Common/Images/Effect/FallingRibbon2 Common/Images/Effect/FallingRibbon1 Common/Images/Effect/FallingRibbon2 Common/Images/Effect/FallingRibbon3 Common/Images/Effect/FallingRibbon2 Common/Images/Effect/FallingRibbon1 Common/Images/Effect/FallingRibbon2 Common/Images/Effect/FallingRibbon3 Common/Images/Effect/FallingRibbon2 Common/Images/Effect/FallingRibbon1 Common/Images/Effect/FallingRibbon2 Common/Images/Effect/FallingRibbon3 Common/Images/Effect/FallingRibbon2 Common/Images/Effect/FallingRibbon1 Common/Images/Effect/FallingRibbon2 Common/Images/Effect/FallingRibbon3 Common/Images/Effect/FallingRibbon2 Common/Images/Effect/FallingRibbon1] Order=2 Burst=30 Area=18,0.5 Life=1.9,2.8 Speed=13,24 Drag=0.8 Gravity=11 Size=0.55,0.95 Spin=-320,320 Colors=[blueberries grapes gold teal-light paper] Duration=0.1 Spread=40 Tumbles Fades=[0:1 0.85:1 1:0] Grows=[0:1 1:1]
/Stars  at 1.4 0.6
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=5 Burst=26 Delay=0.16 Duration=0.05 Life=0.5,1 Speed=5,13 Size=0.35,0.8 Drag=3 Colors=[gold paper amber-light] Glows
/Words  at 1.4 0.6
  Text Font=Fonts/Title Size=210 Style=Look/Sweet Color=#fff0c0 Order=4
  UITextControl textID=UT9223
