SortingGroup
/Root
  Animator Asset=Puzzle/Prefabs/Objects/Grass/Grass
  /Blades  at 0 -0.42
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/Grass2
  /Cut  inactive
    ParticleSystem Sprite=Puzzle/Images/Effect/Crumb Order=1 Burst=12 Duration=0.05 Life=0.3,0.55 Speed=2,4.6 Size=0.1,0.24 Gravity=9 Drag=1.6 Tumbles Spin=-400,400 Ring=0.2 Colors=[leaf #9fd65c #4c8a35]
