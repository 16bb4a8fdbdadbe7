SortingGroup
Animator Asset=Puzzle/Prefabs/Objects/Box/Box
/Body
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/Box1
