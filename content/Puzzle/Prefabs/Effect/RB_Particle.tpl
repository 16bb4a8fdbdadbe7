// A piece breaks under a rainbow.
/Sparks
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=1 Burst=12 Duration=0.05 Life=0.35,0.7 Speed=1.4,3.8 Size=0.2,0.42 Drag=2 Gravity=3 Colors=[strawberry amber lemon kiwi blueberries grapes] Glows
/Crumbs
  ParticleSystem Sprite=Puzzle/Images/Effect/Crumb Order=2 Burst=6 Duration=0.05 Life=0.35,0.6 Speed=2,4 Size=0.14,0.24 Gravity=10 Tumbles Colors=[strawberry lemon kiwi blueberries grapes]
