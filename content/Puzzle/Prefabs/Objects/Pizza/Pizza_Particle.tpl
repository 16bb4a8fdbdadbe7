/Ring
  ParticleSystem Sprite=Puzzle/Images/Effect/Ring Burst=1 Duration=0.05 Life=0.4,0.4 Speed=0,0 Size=1.7,1.7 Colors=[paper] Grows=[0:0.4 1:1] Fades=[0:0.9 1:0] Glows
/Sparks
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=1 Delay=0.1 Burst=9 Duration=0.05 Life=0.35,0.6 Speed=1.8,4 Size=0.2,0.4 Drag=3 Colors=[gold paper amber] Glows
