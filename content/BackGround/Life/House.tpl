// Smoke from the chimney of a house in which nobody lives.
/Smoke  at 5.65 3.7
  ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Loops BeginsFull Rate=1.4 Area=0.3,0.1 Life=5,7 Speed=0.4,0.6 Spread=16 Gravity=-0.02 Size=0.5,0.8 Colors=[#ffffff50] Grows=[0:0.5 1:2] Fades=[0:0 0.15:1 1:0]
