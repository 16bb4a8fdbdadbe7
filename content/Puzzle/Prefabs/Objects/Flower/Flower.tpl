// A flower on its way to a piece.
/Picture
  SpriteRenderer Sprite=Puzzle/Images/Piece/FlowerFlying Order=1
/Trail
  ParticleSystem Sprite=Puzzle/Images/Effect/Petal Rate=26 Loops StaysBehind PlaysOnActivation=no Life=0.4,0.7 Speed=0.2,0.8 Size=0.14,0.26 Area=0.3,0.3 Gravity=1 Tumbles Spin=-200,200 Colors=[blossom paper #ffd6ee]
