// A special piece thrown from the full gauge onto the board.
SeComponent AudioClip=[Puzzle/Prefabs/Effect/Throw]
/Picture
  SpriteRenderer Order=1
/Trail
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Rate=60 Loops StaysBehind PlaysOnActivation=no Life=0.3,0.6 Speed=0.2,0.8 Size=0.2,0.4 Area=0.5,0.5 Colors=[gold paper amber-light] Glows
