// Something has arrived where it is counted. It shows on the light paper of the goals as well as on the dark bar above a result.
/Ring
  ParticleSystem Sprite=Puzzle/Images/Effect/Ring Order=1 Burst=1 Duration=0.05 Life=0.32,0.32 Speed=0,0 Size=1.8,1.8 Colors=[amber/75] Grows=[0:0.72 1:1.05] Fades=[0:1 1:0]
/Sparks
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=2 Burst=9 Duration=0.05 Life=0.3,0.5 Speed=2.2,4.2 Size=0.2,0.4 Drag=3 Ring=0.3 Colors=[amber gold amber-dark]
