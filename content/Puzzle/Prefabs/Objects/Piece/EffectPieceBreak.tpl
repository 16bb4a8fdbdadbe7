// A piece bursts: drops and crumbs in its colour.
Animator Asset=Puzzle/Prefabs/Objects/Piece/EffectPieceBreak
/Pop
  SpriteRenderer Sprite=Puzzle/Images/Effect/Ring Order=1 Color=#ffffff00 Glows
/Crumbs
  ParticleSystem Sprite=Puzzle/Images/Effect/Crumb Order=2 Burst=10 Duration=0.05 Life=0.35,0.6 Speed=2.6,5.4 Size=0.13,0.3 Gravity=11 Drag=1.5 Tumbles Spin=-300,300 Ring=0.15
/Sparks
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=3 Burst=3 Duration=0.05 Life=0.2,0.4 Speed=1.2,2.6 Size=0.16,0.32 Drag=3 Glows
