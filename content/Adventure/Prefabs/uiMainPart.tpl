// What surrounds the place: the way into the next stage, the notebook, and whoever speaks from elsewhere.
fill
UIAdventureMainPart
/PuzzleMove_Button  anchor bottom-right  at -240 110  size 400 150
  UIPuzzleMoveController
  Animator Asset=Adventure/Prefabs/Hud/FromAbove
  CanvasGroup
  Image Sprite=Common/Images/ButtonAmber
  Button
  ButtonTapSeComponent
  /Number  at 0 6  size 330 90
    Text Font=Fonts/Title Size=54 SmallestSize=28 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
  /Pepper  anchor left  at 10 30  size 84 84  turn -12  inactive
    Image Sprite=Puzzle/Images/UI/Pepper TakesTouches=no
/MainMenu_Button  anchor bottom-left  at 110 100  size 150 150
  UIMainMenuOpenController
  Animator Asset=Adventure/Prefabs/Hud/FromAbove
  CanvasGroup
  Image Sprite=Common/Images/RoundAmber
  Button
  ButtonTapSeComponent
  /Icon  at 0 6  size 100 100
    Image Sprite=Common/Images/Icon/Notebook TakesTouches=no
/PopUpWindow  anchor bottom-left  at 430 120  size 780 180
  PopUpWindow
  /PopUp_Window  size 780 180  inactive
    Animator Asset=Adventure/Prefabs/Hud/PopUpWindow
    CanvasGroup
    Image Sprite=Common/Images/Panel TakesTouches=no
    /Face  at -296 6  size 160 160
      Image TakesTouches=no
    /SentenceText  at 80 0  size 570 140
      Text Font=Fonts/Body Size=34 SmallestSize=22 Color=ink TakesTouches=no
