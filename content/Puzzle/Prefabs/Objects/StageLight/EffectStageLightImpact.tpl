/Flash
  ParticleSystem Sprite=Puzzle/Images/Effect/Glow Burst=1 Duration=0.05 Life=0.35,0.35 Speed=0,0 Size=5,5 Colors=[#fff1b0c0] Grows=[0:0.3 0.4:1 1:1] Fades=[0:1 0.4:0.8 1:0] Glows
/Ring
  ParticleSystem Sprite=Puzzle/Images/Effect/Ring Order=1 Burst=1 Duration=0.05 Life=0.6,0.6 Speed=0,0 Size=9,9 Colors=[paper] Grows=[0:0.15 1:1] Fades=[0:1 1:0] Glows
/Sparks
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=2 Burst=30 Duration=0.05 Life=0.5,0.9 Speed=4,11 Size=0.25,0.55 Drag=2.4 Ring=0.4 Colors=[strawberry lemon kiwi blueberries grapes tulip paper]
