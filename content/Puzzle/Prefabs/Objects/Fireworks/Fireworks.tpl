// Burning fireworks: the fuse, the wait, the rockets.
AnimationEvent
Animator Asset=Puzzle/Prefabs/Objects/Fireworks/Fireworks
/Body
  /Rockets
    SpriteRenderer Order=1
    SpriteVariationControl Sprites=[Puzzle/Images/Piece/FireworksRed Puzzle/Images/Piece/FireworksPurple Puzzle/Images/Piece/FireworksGreen Puzzle/Images/Piece/FireworksYellow Puzzle/Images/Piece/FireworksBlue Puzzle/Images/Piece/FireworksPink Puzzle/Images/Piece/FireworksFlower]
  /Rack
    SpriteRenderer
    SpriteVariationControl Sprites=[Puzzle/Images/Piece/FireworksRackRed Puzzle/Images/Piece/FireworksRackPurple Puzzle/Images/Piece/FireworksRackGreen Puzzle/Images/Piece/FireworksRackYellow Puzzle/Images/Piece/FireworksRackBlue Puzzle/Images/Piece/FireworksRackPink Puzzle/Images/Piece/FireworksRackFlower]
/Spark  at 0 0.16
  SpriteRenderer Sprite=Puzzle/Images/Effect/Flame Order=2
/Sparks  at 0 0.1
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=3 Rate=26 Loops Life=0.2,0.4 Speed=0.8,2.2 Size=0.12,0.26 Gravity=4 Colors=[gold amber-light paper] Glows
