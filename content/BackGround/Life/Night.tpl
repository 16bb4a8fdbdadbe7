// Only the baker is up: his chimney smokes, stars twinkle, and the fountain runs for nobody.
/Stars  at 0 3.6
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Loops BeginsFull Rate=4 Area=19,3.4 Life=2,4 Speed=0,0 Size=0.07,0.16 Colors=[paper sky] Grows=[0:0.4 0.5:1 1:0.4] Fades=[0:0 0.5:1 1:0] Glows
/Smoke  at 6.45 2.75
  ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Loops BeginsFull Rate=2 Area=0.2,0.1 Life=4,6 Speed=0.5,0.8 Spread=16 Size=0.4,0.7 Colors=[#c8d4ff48] Grows=[0:0.5 1:2] Fades=[0:0 0.15:1 1:0]
/Flour  at 5.4 -1.2
  ParticleSystem Sprite=Puzzle/Images/Effect/Glow Loops BeginsFull Rate=3 Area=2,1.6 Life=3,6 Speed=0.05,0.3 Size=0.05,0.11 Colors=[#fff0c8c0] Grows=[0:1 1:1] Fades=[0:0 0.3:1 0.7:1 1:0] Glows
/Water  at 0 -0.4
  ParticleSystem Sprite=Common/Images/Effect/Bubble Loops BeginsFull Rate=14 Area=1.1,0.1 Life=0.7,0.9 Speed=1.2,2.2 Spread=50 Gravity=6 Size=0.05,0.11 Colors=[#a8c0f0 #7f9ae0] Grows=[0:1 1:0.6] Fades=[0:0.9 0.7:0.8 1:0]
