// One answer.
size 1020 136
Animator Asset=Adventure/Prefabs/Scenario/Answer
CanvasGroup
Image Sprite=Adventure/Images/Words/Answer
Button HoverSprite=Adventure/Images/Words/AnswerOn PressedSprite=Adventure/Images/Words/AnswerOn
ButtonTapSeComponent
PressMotion
/Glow  fill
  CanvasGroup Alpha=0
  /Light  fill
    Image Sprite=Adventure/Images/Words/AnswerOn TakesTouches=no
/Text  at 0 4  size 900 100
  Text Font=Fonts/Body Size=50 SmallestSize=32 Color=ink TakesTouches=no
