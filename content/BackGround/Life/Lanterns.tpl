// Evening in the square: moths around the lanterns, smoke from every supper, the fountain.
/Smoke  at 6.45 2.75
  ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Loops BeginsFull Rate=1.2 Area=0.2,0.1 Life=4,6 Speed=0.5,0.8 Spread=16 Size=0.4,0.7 Colors=[#ffd8c850] Grows=[0:0.5 1:2] Fades=[0:0 0.15:1 1:0]
/Supper  at -3.4 1.55
  ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Loops BeginsFull Rate=0.9 Area=0.1,0.1 Life=4,6 Speed=0.4,0.7 Spread=16 Size=0.3,0.5 Colors=[#ffd8c840] Grows=[0:0.5 1:2] Fades=[0:0 0.15:1 1:0]
/MothsLeft  at -6.2 1.3
  ParticleSystem Sprite=Puzzle/Images/Effect/Glow Loops BeginsFull Rate=3 Area=7,0.9 Life=2,4 Speed=0.2,0.8 Size=0.07,0.13 Colors=[#fff2c0 paper] Grows=[0:1 1:1] Fades=[0:0 0.2:1 0.4:0.3 0.6:1 0.8:0.4 1:0] Glows
/MothsRight  at 6.2 1.3
  ParticleSystem Sprite=Puzzle/Images/Effect/Glow Loops BeginsFull Rate=3 Area=7,0.9 Life=2,4 Speed=0.2,0.8 Size=0.07,0.13 Colors=[#fff2c0 paper] Grows=[0:1 1:1] Fades=[0:0 0.2:1 0.4:0.3 0.6:1 0.8:0.4 1:0] Glows
/Water  at 0 -0.4
  ParticleSystem Sprite=Common/Images/Effect/Bubble Loops BeginsFull Rate=14 Area=1.1,0.1 Life=0.7,0.9 Speed=1.2,2.2 Spread=50 Gravity=6 Size=0.05,0.11 Colors=[#ffe0d0 #c9b8e6] Grows=[0:1 1:0.6] Fades=[0:0.9 0.7:0.8 1:0]
