// A special piece appears.
/Flash
  ParticleSystem Sprite=Puzzle/Images/Effect/Glow Order=1 Burst=1 Duration=0.05 Life=0.35,0.35 Speed=0,0 Size=2.4,2.4 Colors=[amber-light/45] Grows=[0:0.4 0.3:1 1:0.6] Glows
/Sparks
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=2 Burst=12 Duration=0.05 Life=0.4,0.7 Speed=1.6,3.2 Size=0.2,0.4 Drag=2 Ring=0.3 Colors=[gold paper amber-light] Glows
