Animator Asset=Puzzle/Prefabs/PraiseWord/Word
AnimationEvent
/Words  at 1 0
  Text Font=Fonts/Title Size=150 Style=Look/Outlined Color=paper Order=3
  UITextControl textID=UT9205
/Character  at -3.2 0  scale 0.75
  /Root
