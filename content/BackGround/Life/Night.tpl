// Only the baker is up: his chimney smokes, stars twinkle, and the fountain runs for nobody.
/Stars  at 0 3.6
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Loops BeginsFull Rate=4 Area=19,3.4 Life=2,4 Speed=0,0 Size=0.07,0.16 Colors=[paper sky] Grows=[0:0.4 0.5:1 1:0.4] Fades=[0:0 0.5:1 1:0] Glows
/Smoke  at 4.05 2.3
  ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Loops BeginsFull Rate=2 Area=0.2,0.1 Life=4,6 Speed=0.5,0.8 Spread=16 Size=0.4,0.7 Colors=[#c8d4ff48] Grows=[0:0.5 1:2] Fades=[0:0 0.15:1 1:0]
/Flour  at 3.1 -1.2
  ParticleSystem Sprite=Puzzle/Images/Effect/Glow Loops BeginsFull Rate=3 Area=2,1.6 Life=3,6 Speed=0.05,0.3 Size=0.05,0.11 Colors=[#fff0c8c0] Grows=[0:1 1:1] Fades=[0:0 0.3:1 0.7:1 1:0] Glows
/Water = BackGround/Life/Water  at 0 -0.5
  ParticleSystem Colors=[#a8c0f0 #7f9ae0]
