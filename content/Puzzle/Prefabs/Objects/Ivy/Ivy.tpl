// Ivy on the ground of a cell.
SortingGroup
Animator Asset=Puzzle/Prefabs/Objects/Ivy/Ivy
JoiningCorners
/Ground
  /Corner0  at -0.27 0.27
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/IvyEdge
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/IvyEdge Puzzle/Images/Gimmick/IvyVertical Puzzle/Images/Gimmick/IvyHorizontal Puzzle/Images/Gimmick/IvyInner Puzzle/Images/Gimmick/IvyAll Puzzle/Images/Gimmick/IvyOblique]
  /Corner1  at 0.27 0.27  scale -1 1
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/IvyEdge
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/IvyEdge Puzzle/Images/Gimmick/IvyVertical Puzzle/Images/Gimmick/IvyHorizontal Puzzle/Images/Gimmick/IvyInner Puzzle/Images/Gimmick/IvyAll Puzzle/Images/Gimmick/IvyOblique]
  /Corner2  at -0.27 -0.27  scale 1 -1
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/IvyEdge
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/IvyEdge Puzzle/Images/Gimmick/IvyVertical Puzzle/Images/Gimmick/IvyHorizontal Puzzle/Images/Gimmick/IvyInner Puzzle/Images/Gimmick/IvyAll Puzzle/Images/Gimmick/IvyOblique]
  /Corner3  at 0.27 -0.27  scale -1 -1
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/IvyEdge
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/IvyEdge Puzzle/Images/Gimmick/IvyVertical Puzzle/Images/Gimmick/IvyHorizontal Puzzle/Images/Gimmick/IvyInner Puzzle/Images/Gimmick/IvyAll Puzzle/Images/Gimmick/IvyOblique]
/Variation
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/IvyLeaves1 Order=1
  SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/IvyLeaves1 Puzzle/Images/Gimmick/IvyLeaves2 Puzzle/Images/Gimmick/IvyLeaves3 Puzzle/Images/Gimmick/IvyLeaves4 Puzzle/Images/Gimmick/IvyLeaves5]
/Leaves  inactive
  ParticleSystem Sprite=Puzzle/Images/Gimmick/IvyLeaf1 Order=2 Burst=7 Duration=0.05 Life=0.4,0.7 Speed=1,2.6 Size=0.2,0.34 Gravity=5 Drag=1.5 Tumbles Spin=-300,300 Ring=0.25
