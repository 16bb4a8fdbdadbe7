// A small star that flies from a rainbow star to a piece of its colour.
/Head  scale 0.5
  SpriteRenderer Sprite=Puzzle/Images/Piece/RainbowStar Order=2
/Trail
  ParticleSystem Sprite=Puzzle/Images/Effect/Glow Order=1 Rate=110 Duration=0.6 StaysBehind Life=0.22,0.4 Speed=0,0.1 Size=0.5,0.75 Colors=[strawberry amber lemon kiwi blueberries grapes] Grows=[0:1 1:0.1]
