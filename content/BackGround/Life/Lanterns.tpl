// Evening in the square: moths around the lanterns, smoke from every supper, the fountain.
/Smoke  at 4.05 2.3
  ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Loops BeginsFull Rate=1.2 Area=0.2,0.1 Life=4,6 Speed=0.5,0.8 Spread=16 Size=0.4,0.7 Colors=[#ffd8c850] Grows=[0:0.5 1:2] Fades=[0:0 0.15:1 1:0]
/Supper  at -2.05 1.8
  ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Loops BeginsFull Rate=0.9 Area=0.1,0.1 Life=4,6 Speed=0.4,0.7 Spread=16 Size=0.3,0.5 Colors=[#ffd8c840] Grows=[0:0.5 1:2] Fades=[0:0 0.15:1 1:0]
/MothsLeft  at -6.2 1.3
  ParticleSystem Sprite=Puzzle/Images/Effect/Glow Loops BeginsFull Rate=3 Area=7,0.9 Life=2,4 Speed=0.2,0.8 Size=0.07,0.13 Colors=[#fff2c0 paper] Grows=[0:1 1:1] Fades=[0:0 0.2:1 0.4:0.3 0.6:1 0.8:0.4 1:0] Glows
/MothsRight  at 6.2 1.3
  ParticleSystem Sprite=Puzzle/Images/Effect/Glow Loops BeginsFull Rate=3 Area=7,0.9 Life=2,4 Speed=0.2,0.8 Size=0.07,0.13 Colors=[#fff2c0 paper] Grows=[0:1 1:1] Fades=[0:0 0.2:1 0.4:0.3 0.6:1 0.8:0.4 1:0] Glows
/Water = BackGround/Life/Water  at 0 -0.5
  ParticleSystem Colors=[#ffe0d0 #c9b8e6]
