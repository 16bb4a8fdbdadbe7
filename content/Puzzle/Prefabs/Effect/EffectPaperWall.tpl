// Behind the result: a warm light that turns, each ray taking over from the one before, and paper scraps that fall through it.
/Light  at 0.4 -4.5
  ParticleSystem Sprite=Common/Images/Rays Order=0 Rate=0.5 Burst=1 Loops Duration=60 Life=4,4 Speed=0,0 Size=24,24 Spin=15,15 Colors=[amber/42] Grows=[0:1 1:1] Fades=[0:0:2:2 0.5:1:2:-2 1:0:-2:-2] Glows
/Warmth  at 0.4 -4.5
  ParticleSystem Sprite=Puzzle/Images/Effect/Glow Order=0 Rate=0.5 Burst=1 Loops Duration=60 Life=4,4 Speed=0,0 Size=26,26 Colors=[amber/30] Grows=[0:1 1:1] Fades=[0:0:2:2 0.5:1:2:-2 1:0:-2:-2] Glows
/Scraps
  ParticleSystem Sprite=Common/Images/White Order=1 Rate=36 Loops BeginsFull Area=30,0.5 Life=4,5 Speed=0.4,1.2 Spread=40 Gravity=1.1 Size=0.14,0.28 Tumbles Spin=-160,160 Colors=[strawberry lemon kiwi blueberries grapes tulip paper] Fades=[0:1 0.85:1 1:0] Grows=[0:1 1:1]
