// A rocket, drawn flying to the right, with its trail.
/Body
  SpriteRenderer Order=1
  SpriteVariationControl Sprites=[Puzzle/Images/Piece/FireRocketRed Puzzle/Images/Piece/FireRocketPurple Puzzle/Images/Piece/FireRocketGreen Puzzle/Images/Piece/FireRocketYellow Puzzle/Images/Piece/FireRocketBlue Puzzle/Images/Piece/FireRocketPink Puzzle/Images/Piece/FireRocketFlower]
/Trail  at -0.4 0
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Rate=70 Loops StaysBehind Life=0.3,0.55 Speed=0.1,0.8 Size=0.16,0.36 Area=0.1,0.1 Colors=[gold amber-light paper tulip sky] Glows
