// What another try costs.
HeartBalloon Place=-6.4,1.2
/Heart
  Animator Asset=Puzzle/Prefabs/ContinueChar/HeartBalloon
  /Minus
    SpriteRenderer Sprite=Puzzle/Images/UI/Heart Order=1
    /Count  at 0.62 -0.3
      Text Words="−1" Font=Fonts/Title Size=60 Style=Look/Outlined Color=paper Order=2
  /Infinite  inactive
    SpriteRenderer Sprite=Puzzle/Images/UI/HeartInfinite Order=1
