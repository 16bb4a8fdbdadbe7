// Flies from a rainbow star to a piece of its colour.
/Head
  SpriteRenderer Sprite=Puzzle/Images/Effect/Laser Order=2 Glows
/Trail
  ParticleSystem Sprite=Puzzle/Images/Effect/Laser Order=1 Rate=110 Duration=0.6 StaysBehind Life=0.18,0.3 Speed=0,0.1 Size=0.32,0.5 Colors=[strawberry amber lemon kiwi blueberries grapes] Grows=[0:1 1:0.1] Glows
