// What is left of the streamers, and moths around the lamps.
/Confetti  at 0 6
  ParticleSystem Sprite=Common/Images/White Loops BeginsFull Rate=5 Area=20,0.5 Life=7,9 Speed=-1.3,-0.8 Spread=30 Gravity=0.03 Size=0.09,0.17 Tumbles Spin=-160,160 Colors=[amber tulip leaf lemon paper] Grows=[0:1 1:1] Fades=[0:0.9 0.85:0.9 1:0]
/Moths  at 0 3.4
  ParticleSystem Sprite=Puzzle/Images/Effect/Glow Loops BeginsFull Rate=5 Area=19,0.9 Life=2,4 Speed=0.2,0.8 Size=0.07,0.13 Colors=[#fff2c0 paper] Grows=[0:1 1:1] Fades=[0:0 0.2:1 0.4:0.3 0.6:1 0.8:0.4 1:0] Glows
