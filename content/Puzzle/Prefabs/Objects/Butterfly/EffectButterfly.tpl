// A caught butterfly on its way to the goal, drawn head up.
AnimationEvent
Animator Asset=Puzzle/Prefabs/Objects/Butterfly/EffectButterfly
/Body
  SpriteRenderer Order=1
  SpriteVariationControl Sprites=[Puzzle/Images/Piece/ButterflyRed Puzzle/Images/Piece/ButterflyPurple Puzzle/Images/Piece/ButterflyGreen Puzzle/Images/Piece/ButterflyYellow Puzzle/Images/Piece/ButterflyBlue Puzzle/Images/Piece/ButterflyPink]
/Trail
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Rate=22 Loops StaysBehind Life=0.3,0.6 Speed=0.1,0.5 Size=0.14,0.28 Area=0.4,0.4 Colors=[amber-light paper gold] Glows
