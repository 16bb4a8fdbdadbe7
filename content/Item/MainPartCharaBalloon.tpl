// What somebody in the place says. It stands in the world, where 100 units of it are one.
SpeechBalloon
SortingGroup Order=70
/Pivot
  Animator Asset=Item/Speech
  /Tail  at 0 -0.08  scale 0.01
    /Image  size 60 50
      Image Sprite=Common/Images/SpeechTail TakesTouches=no
  /Above
    /Window  size 560 170  pivot bottom  scale 0.01
      /Balloon  fill
        Image Sprite=Common/Images/Speech TakesTouches=no
        /Message_Text  fill 30
          Text Font=Fonts/Body Size=40 SmallestSize=28 Color=ink TakesTouches=no
