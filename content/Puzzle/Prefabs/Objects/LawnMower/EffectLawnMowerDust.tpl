// Cut grass and dust.
/Dust
  ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Order=0 Burst=5 Duration=0.05 Life=0.35,0.6 Speed=0.8,2 Size=0.4,0.7 Drag=3 Tumbles Colors=[#fff6e4a0 #d9f2a0a0]
/Grass
  ParticleSystem Sprite=Puzzle/Images/Effect/Crumb Order=1 Burst=12 Duration=0.05 Life=0.4,0.7 Speed=3,6 Size=0.1,0.24 Gravity=12 Tumbles Spin=-300,300 Colors=[leaf kiwi #bfe47f]
