// Paper scraps fall behind the result.
/Scraps
  ParticleSystem Sprite=Common/Images/White Order=1 Rate=36 Loops BeginsFull Area=30,0.5 Life=4,5 Speed=0.4,1.2 Spread=40 Gravity=1.1 Size=0.14,0.28 Tumbles Spin=-160,160 Colors=[strawberry lemon kiwi blueberries grapes tulip paper] Fades=[0:1 0.85:1 1:0] Grows=[0:1 1:1]
