// Thick ivy holds its piece.
SortingGroup
Animator Asset=Puzzle/Prefabs/Objects/Ivy/IvyTangle
/Body
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/IvyTangle
