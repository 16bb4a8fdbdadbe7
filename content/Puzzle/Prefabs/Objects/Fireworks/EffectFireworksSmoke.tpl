// Where a rocket has hit: a small star of light.
/Flash
  ParticleSystem Sprite=Puzzle/Images/Effect/Glow Order=1 Burst=1 Duration=0.05 Life=0.22,0.22 Speed=0,0 Size=2,2 Colors=[#ffd88a90] Grows=[0:0.3 0.3:1 1:0.9] Fades=[0:1 1:0] Glows
/Stars
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=2 Burst=16 Duration=0.05 Life=0.4,0.7 Speed=3.5,5 Size=0.18,0.34 Drag=3.5 Gravity=2 Ring=0.2 Colors=[gold tulip sky kiwi paper] Glows
/Smoke
  ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Order=0 Burst=5 Duration=0.05 Life=0.4,0.7 Speed=0.5,1.6 Size=0.5,0.9 Drag=3 Tumbles Colors=[#fff6e490]
