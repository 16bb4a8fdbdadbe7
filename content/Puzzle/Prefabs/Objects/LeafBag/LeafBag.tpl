SortingGroup
/Root
  Animator Asset=Puzzle/Prefabs/Objects/LeafBag/LeafBag
  /Bag
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/LeafBag3
  /Leaves  inactive
    ParticleSystem Sprite=Puzzle/Images/Gimmick/LeafBagLeaf Order=1 Burst=9 Duration=0.05 Life=0.5,0.9 Speed=2,4 Spread=120 Size=0.28,0.46 Gravity=5 Drag=1.8 Tumbles Spin=-200,200 Ring=0.6 Colors=[amber leaf #e8652f]
  /Burst  inactive
    ParticleSystem Sprite=Puzzle/Images/Gimmick/LeafBagLeaf Order=1 Burst=34 Duration=0.05 Life=0.6,1.1 Speed=3,8 Size=0.3,0.56 Gravity=5 Drag=2.2 Tumbles Spin=-260,260 Ring=0.4 Colors=[amber leaf #e8652f lemon]
