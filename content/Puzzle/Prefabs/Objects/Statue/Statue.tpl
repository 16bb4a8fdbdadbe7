SortingGroup
Animator Asset=Puzzle/Prefabs/Objects/Statue/Statue
/Body
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/Statue3
/Shards  inactive
  ParticleSystem Sprite=Puzzle/Images/Gimmick/Statue_002_001 Order=1 Burst=9 Duration=0.05 Life=0.4,0.7 Speed=3,5.5 Size=0.24,0.42 Gravity=12 Drag=1.5 Tumbles Spin=-400,400 Ring=0.25
