Animator Asset=Puzzle/Prefabs/PuzzleResult/GetCoinObject
/Coin  scale 0.9
  SpriteRenderer Sprite=Puzzle/Images/UI/Coin Order=1
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Rate=16 Loops StaysBehind Life=0.25,0.45 Speed=0.1,0.4 Size=0.16,0.3 Area=0.2,0.2 Colors=[gold paper] Glows
