each n: 1 4 12 23 31 49 64 98 100
// One of the hundred. It nods to whoever reads its tag.
AreaDeployInfo TapCenters=0,0.8 TapSizes=1.5,1.8 MarkPlace=0,1.9 HasShadow=no
Animator Asset=Item/Blue
/Picture
  SpriteRenderer Sprite=Item/Images/Blue{n}
