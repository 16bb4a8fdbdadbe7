// Rain runs over the glass, and drops fall from the leaves.
/Rain  at 0 6.4
  ParticleSystem Sprite=Common/Images/White Loops BeginsFull Rate=70 Area=24,0.5 Life=0.9,1.1 Speed=-13,-11 Spread=3 Size=0.03,0.05 Stretch=9 Colors=[#ffffff5c] Grows=[0:1 1:1] Fades=[0:0.9 0.8:0.9 1:0]
/Drops  at 0 0.4
  ParticleSystem Sprite=Common/Images/Effect/Bubble Loops Rate=1.6 Area=15,0.4 Life=0.8,1 Speed=0,0 Gravity=7 Size=0.07,0.12 Colors=[sky] Grows=[0:0.5 0.2:1 1:1] Fades=[0:1 0.9:1 1:0]
