// Petals where a piece becomes a flower.
/Petals
  ParticleSystem Sprite=Puzzle/Images/Effect/Petal Burst=12 Duration=0.05 Life=0.5,0.8 Speed=1.5,3.5 Size=0.16,0.3 Drag=2 Gravity=3 Tumbles Spin=-300,300 Colors=[blossom paper #ffd6ee]
/Ring
  ParticleSystem Sprite=Puzzle/Images/Effect/Ring Order=1 Burst=1 Duration=0.05 Life=0.35,0.35 Speed=0,0 Size=1.6,1.6 Colors=[paper] Grows=[0:0.3 1:1] Fades=[0:0.9 1:0] Glows
