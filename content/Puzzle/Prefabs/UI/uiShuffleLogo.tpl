// No move is left: tells it, then that the pieces are mixed, or that it was once too often.
size 1920 1080
Canvas Order=32000
Animator Asset=Puzzle/Prefabs/UI/uiShuffleLogo
AnimationEvent
/Stuck  at 50 0  size 1100 200  scale 0
  Text Words="No moves left" Font=Fonts/Title Size=120 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
/Mix  at 50 0  size 1100 200  scale 0
  Text Words="Shuffle!" Font=Fonts/Title Size=150 Style=Look/OutlinedTeal Color=gold Breaks=no TakesTouches=no
/End  at 50 0  size 1100 200  scale 0
  Text Words="It will not sort itself out" Font=Fonts/Title Size=90 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
