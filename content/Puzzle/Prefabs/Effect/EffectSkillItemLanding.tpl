/Ring
  ParticleSystem Sprite=Puzzle/Images/Effect/Ring Order=1 Burst=1 Duration=0.05 Life=0.35,0.35 Speed=0,0 Size=2.6,2.6 Colors=[amber-light] Grows=[0:0.2 0.6:0.9 1:1] Fades=[0:1 1:0] Glows
/Dust
  ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Order=0 Burst=8 Duration=0.05 Life=0.35,0.6 Speed=1,2.2 Size=0.3,0.6 Drag=3 Tumbles Colors=[#fff6e4a0]
