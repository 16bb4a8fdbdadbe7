// Two rainbow stars meet.
/Flash
  ParticleSystem Sprite=Puzzle/Images/Effect/Glow Order=1 Burst=1 Duration=0.05 Life=0.7,0.7 Speed=0,0 Size=16,16 Colors=[amber-light/70] Grows=[0:0.2 0.3:1 1:1] Fades=[0:1 0.3:0.7 1:0] Glows
/Rings
  ParticleSystem Sprite=Puzzle/Images/Effect/Ring Order=2 Rate=12 Duration=0.4 Life=0.8,0.8 Speed=0,0 Size=14,14 Colors=[strawberry lemon kiwi blueberries grapes] Grows=[0:0.05 1:1] Fades=[0:1 1:0] Glows
/Sparks
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=3 Burst=60 Duration=0.05 Life=0.7,1.4 Speed=4,12 Size=0.3,0.7 Drag=1.2 Colors=[strawberry amber lemon kiwi blueberries grapes] Glows
