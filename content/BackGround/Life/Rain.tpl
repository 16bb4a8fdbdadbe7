// Rain on the square. How it sounds, scenes say.
/Water = BackGround/Life/Water  at 0 -0.5
/Fall  at 0 6.4
  ParticleSystem Sprite=Common/Images/White Loops BeginsFull Rate=170 Area=24,0.5 Life=0.9,1.1 Speed=-13,-11 Spread=3 Size=0.03,0.05 Stretch=4 Colors=[#ffffff90] Grows=[0:1 1:1] Fades=[0:0.9 0.8:0.9 1:0]
