// The stage is won.
Animator Asset=Puzzle/Prefabs/PuzzleResult/PuzzleResult_Logo
/Words  at 1.4 0.6
  Text Font=Fonts/Title Size=170 Style=Look/Outlined Color=gold Order=4
  UITextControl textID=UT9223
/Confetti  at 0.5 -6 
  ParticleSystem Sprite=Common/Images/White Order=2 Burst=90 Duration=0.1 Area=18,0.5 Life=2,3 Speed=11,23 Spread=40 Drag=0.9 Gravity=9 Size=0.12,0.22 Tumbles Spin=-260,260 Colors=[strawberry lemon kiwi blueberries grapes tulip] Fades=[0:1 0.8:1 1:0] Grows=[0:1 1:1]
