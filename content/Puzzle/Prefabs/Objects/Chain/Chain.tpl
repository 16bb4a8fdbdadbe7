SortingGroup
Animator Asset=Puzzle/Prefabs/Objects/Chain/Chain
/Body
  /Sprite_Chain_01
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/Chain1
  /Sprite_Chain_02
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/Chain2 Order=1
