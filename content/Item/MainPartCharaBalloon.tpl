// What somebody in the place says.
SpeechBalloon
SortingGroup Order=70
/Pivot
  Animator Asset=Item/Speech
  /Window  size 560 190
    Canvas
    /Balloon  fill
      Image Sprite=Common/Images/Speech TakesTouches=no
      /Message_Text  fill 30
        Text Size=34 SmallestSize=22 Color=ink TakesTouches=no
