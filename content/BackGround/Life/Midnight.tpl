// Stars that twinkle, fireflies over the beds, a little mist.
/Stars  at 0 3.4
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Loops BeginsFull Rate=4 Area=19,4 Life=2,4 Speed=0,0 Size=0.07,0.16 Colors=[paper sky] Grows=[0:0.4 0.5:1 1:0.4] Fades=[0:0 0.5:1 1:0] Glows
/Fireflies = BackGround/Life/Fireflies
/Mist  at 0 -2.2
  ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Loops BeginsFull Rate=0.35 Area=20,1.2 Life=14,20 Speed=0.05,0.2 Size=3,5 Colors=[#b8c8ff16] Grows=[0:0.8 1:1.2] Fades=[0:0 0.3:1 0.7:1 1:0]
/Water = BackGround/Life/Water  at 2.1 -0.7
  ParticleSystem Colors=[#a8c0f0 #7f9ae0]
