// A hive. One bee is always about; a second one tells that honey is near.
SortingGroup
Animator Asset=Puzzle/Prefabs/Objects/HoneyNest/HoneyNest
/Body
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/HoneyNest
/Drop  at 0 -0.3  inactive
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/HoneyDrop1 Order=1
/Bee  at 0.3 0.3
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/Bee Order=2
/Second  at -0.3 0.2  inactive
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/Bee Order=2
