// Lily has an idea. Twice, when she was asked to.
PuzzleResultChar003 Place=0,-2.6
SortingGroup
Animator Asset=Puzzle/Prefabs/PuzzleResult/PuzzleResult_Char_003
AnimationEvent
/Lily  scale 1.3
  SpriteRenderer Sprite=Puzzle/Images/Character/Lily
/Words  at -4.5 3  turn 6  scale 0
  /Speech
    SpriteRenderer Sprite=Common/Images/Speech Stretched=4.6,1.5 Order=2
  /Tail  at 1.5 -0.6
    SpriteRenderer Sprite=Common/Images/SpeechTail FlipX Order=2
  /Text  at 0 0.04
    Text Font=Fonts/Title Size=64 Color=ink Order=3
    UITextControl textID=UT9244
/Snap  at 0 5.1  scale 0
  SpriteRenderer Sprite=Puzzle/Images/Effect/Spark Order=1 Glows
