// No move is left: tells it, then that the pieces are mixed, or that it was once too often.
size 1920 1080
Canvas
Animator Asset=Puzzle/Prefabs/UI/uiShuffleLogo
AnimationEvent
/Band  size 2600 210  scale 1 0
  Image Sprite=Common/Images/White Color=teal-deep/65 TakesTouches=no
/Stuck  at 50 0  size 1100 200  scale 0
  Text Font=Fonts/Title Size=120 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
  UITextControl textID=UT9218
/Mix  at 50 0  size 1100 200  scale 0
  Text Font=Fonts/Title Size=150 Style=Look/OutlinedTeal Color=gold Breaks=no TakesTouches=no
  UITextControl textID=UT9219
/End  at 50 0  size 1100 200  scale 0
  Text Font=Fonts/Title Size=90 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
  UITextControl textID=UT9220
