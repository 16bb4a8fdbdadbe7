SortingGroup
Animator Asset=Puzzle/Prefabs/Objects/Ice/Ice
/Body
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/Case_002_001
/Glint
  SpriteRenderer Sprite=Puzzle/Images/Effect/Spark Order=1 Color=#ffffff00 Glows
