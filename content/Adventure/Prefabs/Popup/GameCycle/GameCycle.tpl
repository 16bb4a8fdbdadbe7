// How the game goes, in three pictures.
size 1920 1080
Canvas Grows=1.5
UIGameCycleController
/BackGround  fill -40
  Image Color=black/50
/Body  size 1220 760
  Animator Asset=Common/Window
  WindowMotion
  CanvasGroup
  Image Sprite=Common/Images/Panel
  /Header  anchor top  at 0 -6  size 560 104
    Image Sprite=Common/Images/Ribbon TakesTouches=no
    /Title  fill 16  at 0 4
      Text Font=Fonts/Title Size=52 SmallestSize=28 Style=Look/Outlined Color=paper TakesTouches=no
      UITextControl textID=CYCLE_TITLE
  /Stage = Adventure/Prefabs/Popup/GameCycle/Step  at -390 44
    @Picture
      /Left  at -90 -56  size 112 112
        Image Sprite=Puzzle/Images/Piece/Red TakesTouches=no
      /Middle  at 0 -56  size 112 112
        Image Sprite=Puzzle/Images/Piece/Red TakesTouches=no
      /Right  at 90 -56  size 112 112
        Image Sprite=Puzzle/Images/Piece/Red TakesTouches=no
      /Idea  at 0 60  size 120 120
        Image Sprite=Common/Images/Icon/Idea TakesTouches=no
    @Words
      UITextControl textID=CYCLE_STAGE
  /Then  at -195 100  size 50 60
    Image Sprite=Adventure/Images/Mission/Then TakesTouches=no
  /Mission = Adventure/Prefabs/Popup/GameCycle/Step  at 0 44
    @Picture
      /Scene  size 296 190
        Image Sprite=Adventure/Textures/MissionIcon/MCI_S001_F000_E001_C010 TakesTouches=no
      /Idea  at 118 86  size 90 90
        Image Sprite=Common/Images/Icon/Idea TakesTouches=no
    @Words
      UITextControl textID=CYCLE_MISSION
  /Then2  at 195 100  size 50 60
    Image Sprite=Adventure/Images/Mission/Then TakesTouches=no
  /Reward = Adventure/Prefabs/Popup/GameCycle/Step  at 390 44
    @Picture
      /Chest  at 0 4  size 230 200
        Image Sprite=Common/Images/Reward/ChestOpen TakesTouches=no
    @Words
      UITextControl textID=CYCLE_REWARD
  /Close_Button = Common/Button  anchor bottom  at 0 112
    @Label
      UITextControl textID=CYCLE_DONE
