// A frog in overgrown water. Small, it only peeps out; grown, it is about to dive.
SortingGroup
/Root
  Animator Asset=Puzzle/Prefabs/Objects/Frog/Frog
  /Ring  at 0 -0.26
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/FrogRing
  /Body
    SpriteRenderer Order=1
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/FrogRed Puzzle/Images/Gimmick/FrogPurple Puzzle/Images/Gimmick/FrogGreen Puzzle/Images/Gimmick/FrogYellow Puzzle/Images/Gimmick/FrogBlue Puzzle/Images/Gimmick/FrogPink Puzzle/Images/Gimmick/FrogFlower]
  /Bubbles  at 0.4 0.1  scale 0.8  inactive
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/FrogBubbles Order=2
