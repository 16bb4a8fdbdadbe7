// Ormand takes what has been collected for his challenge.
PuzzleResultChar004 Place=-5,-2.6
SortingGroup
Animator Asset=Puzzle/Prefabs/PuzzleResult/PuzzleResult_Char_004
AnimationEvent
SeComponent AudioClip=[Sound/SE/SE_P_C011_N002_V001 Sound/SE/SE_P_C011_N003_V001]
/Ormand  scale 1.3
  SpriteRenderer Sprite=Puzzle/Images/Character/Ormand
/Delight  at 0 -1.3  inactive
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=1 Burst=18 Duration=0.05 Life=0.4,0.9 Speed=4,9 Size=0.3,0.6 Drag=3 Colors=[tulip gold paper] Glows
