// The stage is won.
Animator Asset=Puzzle/Prefabs/PuzzleResult/PuzzleResult_Logo
/Rays  at 1.4 0.6  scale 0
  SpriteRenderer Sprite=Common/Images/Rays Order=1 Color=amber/55 Glows
/Flash  at 1.4 0.6  scale 0
  SpriteRenderer Sprite=Puzzle/Images/Effect/Glow Order=3 Color=amber-light Glows
/Confetti  at 0.5 -6
  ParticleSystem Sprite=Common/Images/White Order=2 Burst=110 Duration=0.1 Area=18,0.5 Life=2,3 Speed=11,23 Spread=40 Drag=0.9 Gravity=9 Size=0.14,0.26 Tumbles Spin=-260,260 Colors=[strawberry lemon kiwi blueberries grapes tulip] Fades=[0:1 0.8:1 1:0] Grows=[0:1 1:1]
/Stars  at 1.4 0.6
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=5 Burst=26 Delay=0.16 Duration=0.05 Life=0.5,1 Speed=5,13 Size=0.35,0.8 Drag=3 Colors=[gold paper amber-light] Glows
/Words  at 1.4 0.6
  Text Font=Fonts/Title Size=210 Style=Look/Outlined Color=gold Order=4
  UITextControl textID=UT9223
