/Drops
  ParticleSystem Sprite=Puzzle/Images/Effect/Crumb Burst=10 Duration=0.05 Life=0.35,0.6 Speed=2,4 Size=0.16,0.3 Gravity=11 Colors=[wood-dark wood ink]
