// Something has arrived where it is counted.
/Flash
  ParticleSystem Sprite=Puzzle/Images/Effect/Glow Order=1 Burst=1 Duration=0.05 Life=0.3,0.3 Speed=0,0 Size=1.5,1.5 Colors=[amber-light/45] Glows
/Sparks
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=2 Burst=7 Duration=0.05 Life=0.3,0.5 Speed=1.2,2.4 Size=0.18,0.34 Drag=2 Colors=[gold paper] Glows
