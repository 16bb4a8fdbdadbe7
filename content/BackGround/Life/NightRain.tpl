// Rain on the dark glass, and a firefly that has found its way in.
/Rain  at 0 6.4
  ParticleSystem Sprite=Common/Images/White Loops BeginsFull Rate=70 Area=24,0.5 Life=0.9,1.1 Speed=-13,-11 Spread=3 Size=0.03,0.05 Stretch=9 Colors=[#c8d8ff40] Grows=[0:1 1:1] Fades=[0:0.9 0.8:0.9 1:0]
/Fireflies = BackGround/Life/Fireflies
  ParticleSystem Rate=1.2
