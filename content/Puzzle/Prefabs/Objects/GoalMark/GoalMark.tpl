// Lemonade leaves the board here.
Animator Asset=Puzzle/Prefabs/Objects/GoalMark/GoalMark
/Sign
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/GoalMark
