// One arm of the dynamite's cross: fire that shoots upwards and turns to smoke.
/Smoke
  ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Order=1 Burst=9 Delay=0.05 Duration=0.1 Life=0.45,0.75 Speed=3,13 Spread=9 Size=0.6,1 Drag=3 Tumbles Colors=[#5c3a34a0 #7a4c3a90] Grows=[0:0.6 1:1.3] Fades=[0:0.8 1:0]
/Fire
  ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Order=2 Burst=24 Duration=0.05 Life=0.28,0.5 Speed=2,17 Spread=6 Size=0.7,1.15 Drag=3.2 Shades=[#fff8d0 #ffd04a #ff8a1e #e0401a] Grows=[0:0.5 0.3:1 1:0.35] Fades=[0:1 0.6:0.9 1:0]
/Core
  ParticleSystem Sprite=Puzzle/Images/Effect/Glow Order=3 Burst=10 Duration=0.05 Life=0.18,0.3 Speed=3,16 Spread=3 Size=0.5,0.9 Drag=3.2 Colors=[#fff3b0] Fades=[0:1 1:0] Glows
