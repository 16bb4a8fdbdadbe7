// An answer that is a picture.
size 480 560
Animator Asset=Adventure/Prefabs/Scenario/Answer
CanvasGroup
Image Sprite=Common/Images/Panel
Button
ButtonTapSeComponent
PressMotion
/Glow  fill -14
  CanvasGroup Alpha=0
  /Light  fill
    Image Sprite=Common/Images/SlotChosen TakesTouches=no
/Text  at 0 -214  size 410 90
  Text Font=Fonts/Title Size=46 SmallestSize=28 Color=ink MostLines=2 TakesTouches=no
