// What a firing rainbow star wears.
/Halo
  ParticleSystem Sprite=Puzzle/Images/Effect/Glow Order=0 Rate=10 Loops Life=0.5,0.6 Speed=0,0 Size=2.2,2.8 Colors=[strawberry/60 lemon/60 kiwi/60 blueberries/60 grapes/60] Grows=[0:0.6 1:1] Fades=[0:0 0.3:0.6 1:0] Glows
/Sparks
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=2 Rate=46 Loops Life=0.4,0.7 Speed=1.4,3 Size=0.2,0.42 Drag=1 Ring=0.3 Colors=[strawberry amber lemon kiwi blueberries grapes] Glows
