// The piece beneath has matched: it rattles at its bars.
/Sparks
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Burst=8 Duration=0.05 Life=0.25,0.45 Speed=1.6,3.4 Size=0.18,0.36 Drag=3 Ring=0.3 Colors=[gold paper] Glows
