// The stage is won.
Animator Asset=Puzzle/Prefabs/PuzzleResult/PuzzleResult_Logo
/Words  at 1.4 0.6
  Text Font=Fonts/Title Size=170 Style=Look/Outlined Color=gold Order=4
  UITextControl textID=UT9223
/Confetti  at 0.5 6
  ParticleSystem Sprite=Common/Images/White Order=2 Rate=60 Duration=1.6 Area=18,0.5 Life=2,3 Speed=0,1.4 Spread=60 Gravity=2.6 Size=0.12,0.22 Tumbles Spin=-260,260 Colors=[strawberry lemon kiwi blueberries grapes tulip] Fades=[0:1 0.8:1 1:0] Grows=[0:1 1:1]
