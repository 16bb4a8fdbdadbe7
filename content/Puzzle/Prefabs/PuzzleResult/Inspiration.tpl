// An idea: it lights up over her head.
ResultReward Place=0,2.5 FlightTime=0.42 ReducedSize=0.2
Animator Asset=Puzzle/Prefabs/PuzzleResult/Inspiration
AnimationEvent
/Picture
  SpriteRenderer Sprite=Puzzle/Images/UI/Bulb Order=2
/Halo
  SpriteRenderer Sprite=Puzzle/Images/Effect/Glow Order=1 Color=amber-light/60 Glows
/Sparks
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=3 Rate=22 Loops Life=0.25,0.38 Speed=0.6,1.6 Size=0.2,0.42 Ring=1.3 Colors=[gold paper amber-light] Glows
