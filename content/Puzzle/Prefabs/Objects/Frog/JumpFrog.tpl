// A caught frog on its leap to the goal.
SortingGroup
/Body
  SpriteRenderer Order=1
  SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/FrogJumpRed Puzzle/Images/Gimmick/FrogJumpPurple Puzzle/Images/Gimmick/FrogJumpGreen Puzzle/Images/Gimmick/FrogJumpYellow Puzzle/Images/Gimmick/FrogJumpBlue Puzzle/Images/Gimmick/FrogJumpPink Puzzle/Images/Gimmick/FrogJumpFlower]
  Animator Asset=Puzzle/Prefabs/Objects/Frog/JumpFrog
