SortingGroup
Animator Asset=Puzzle/Prefabs/Objects/Statue/Statue
/Body
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/Statue3
