// What another try costs, at the end of its button.
HeartBalloon
anchor right  at -58 6  size 88 88
Animator Asset=Puzzle/Prefabs/ContinueChar/HeartBalloon
/Minus  fill
  Image Sprite=Puzzle/Images/UI/Heart TakesTouches=no
  /Count  fill 14  at 0 4
    Text Words="−1" Font=Fonts/Title Size=38 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
/Infinite  fill  inactive
  Image Sprite=Puzzle/Images/UI/HeartInfinite TakesTouches=no
