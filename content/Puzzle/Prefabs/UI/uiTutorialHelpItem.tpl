// A hammer for the player: on "Play" it shines in the middle, then it flies to its button.
size 1920 1080
Canvas
Animator Asset=Puzzle/Prefabs/UI/uiTutorialHelpItem
AnimationEvent
/Hammer  size 300 300
  UIAnimationObject Time=0.7 Scale=0.42,0.42,1 Euler=0,0,-360
  /Rays  size 900 900  scale 0
    Image Sprite=Common/Images/Rays TakesTouches=no
  /Picture  size 300 300  scale 0
    Image Sprite=Puzzle/Images/UI/Hammer TakesTouches=no
