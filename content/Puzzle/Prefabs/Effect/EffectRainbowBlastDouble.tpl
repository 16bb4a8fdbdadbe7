// What a firing rainbow star wears. Its blast waits for the last spark: with seeds that always takes as long.
/Halo
  ParticleSystem Seed=1 Sprite=Puzzle/Images/Effect/Glow Order=0 Rate=14 Loops Life=0.3,0.35 Speed=0,0 Size=2.2,2.8 Colors=[strawberry/35 lemon/35 kiwi/35 blueberries/35 grapes/35] Grows=[0:0.6 1:1] Fades=[0:0 0.3:0.6 1:0] Glows
/Sparks
  ParticleSystem Seed=1 Sprite=Puzzle/Images/Effect/Spark Order=2 Rate=46 Loops Life=0.2,0.35 Speed=2.4,4.6 Size=0.2,0.42 Drag=1 Ring=0.3 Colors=[strawberry amber lemon kiwi blueberries grapes] Glows
