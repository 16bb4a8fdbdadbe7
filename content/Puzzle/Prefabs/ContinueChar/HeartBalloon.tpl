// What another try costs: a badge on its button.
HeartBalloon
anchor top-right  at -14 -6  size 110 110
Animator Asset=Puzzle/Prefabs/ContinueChar/HeartBalloon
/Minus  fill
  Image Sprite=Puzzle/Images/UI/Heart TakesTouches=no
  /Count  fill 14  at 0 4
    Text Words="−1" Font=Fonts/Title Size=46 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
/Infinite  fill  inactive
  Image Sprite=Puzzle/Images/UI/HeartInfinite TakesTouches=no
