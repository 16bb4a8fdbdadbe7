// Before a stage, and after a loss: goals, boosters and the way in.
size 1920 1080
Canvas SortingLayer=UI_1 Grows=1.5
/BackGround  fill -40
  Image Color=black/50
  Button Tints=no
/Base  size 940 880
  Animator Asset=Resident/PuzzleStart/PuzzleStart
  SeComponent AudioClip=[Resident/PuzzleStart/Drum]
  WindowMotion
  CanvasGroup
  Image Sprite=Common/Images/Panel
  SpriteVariationControl Sprites=[Common/Images/Panel Common/Images/PanelHard Common/Images/PanelVeryHard]
  GoalList
  /Header  anchor top  at 0 -6  size 440 104
    Image Sprite=Common/Images/Ribbon
    SpriteVariationControl Sprites=[Common/Images/Ribbon Common/Images/RibbonHard Common/Images/RibbonVeryHard Common/Images/ButtonAmber]
    /Text_Title  fill 16  at 0 4
      Text Font=Fonts/Title Size=52 SmallestSize=28 Style=Look/Outlined Color=paper
  // What the stage brings.
  /Image_Sparkle  anchor top-right  at -136 -102  size 84 84
    Image Sprite=Common/Images/Icon/Idea TakesTouches=no
    /Gain  at 66 -2  size 90 60
      Text Font=Fonts/Title Size=44 Color=ink Breaks=no TakesTouches=no
  /Image_Normal  anchor top  at 0 -112  size 800 56  inactive
    Text Font=Fonts/Title Size=40 Color=ink
    UITextControl textID=UT9212
  /Image_Hard  anchor top  at 0 -106  size 280 72  inactive
    Image Sprite=Common/Images/RibbonHard
    /Pepper  anchor left  at 12 8  size 84 84  turn -12
      Image Sprite=Puzzle/Images/UI/Pepper TakesTouches=no
    /Words  fill 10  at 0 4
      Text Font=Fonts/Title Size=36 Style=Look/Outlined Color=paper
      UITextControl textID=UT9201
  /Image_VeryHard  anchor top  at 0 -106  size 340 72  inactive
    Image Sprite=Common/Images/RibbonVeryHard
    /Pepper  anchor left  at 12 8  size 84 84  turn -12
      Image Sprite=Puzzle/Images/UI/Pepper TakesTouches=no
    /Pepper2  anchor right  at -12 8  size 84 84  turn 12
      Image Sprite=Puzzle/Images/UI/Pepper TakesTouches=no
    /Words  fill 10  at 0 4
      Text Font=Fonts/Title Size=36 Style=Look/Outlined Color=paper
      UITextControl textID=UT9202
  /Position_Single  at 0 188  size 10 10
  /Goals  at 0 188  size 800 190
    Image Sprite=Common/Images/PanelDark
    SpriteVariationControl Sprites=[Common/Images/PanelDark Common/Images/PanelDarkHard Common/Images/PanelDarkVeryHard]
    Row Gap=30
    /Goal_0 = Puzzle/Prefabs/UI/GoalBig
    /Goal_1 = Puzzle/Prefabs/UI/GoalBig
  /Boosters  at 0 -13  size 800 320
    /Hint  at 0 71  size 800 56
      Text Font=Fonts/Title Size=40 Color=ink
      UITextControl textID=UT9203
    /Button_Booster_0 = Resident/PuzzleStart/Booster  at -250 -71
      UIIDComponent ID=21
      TutorialMaskSettingForRectComponent
    /Button_BoosterLock_0 = Resident/PuzzleStart/BoosterLock  at -250 -71
    /Button_Booster_1 = Resident/PuzzleStart/Booster  at 0 -71
      UIIDComponent ID=22
      TutorialMaskSettingForRectComponent
      @Icon
        Image Sprite=Puzzle/Images/Piece/RainbowStar
    /Button_BoosterLock_1 = Resident/PuzzleStart/BoosterLock  at 0 -71
    /Button_Booster_2 = Resident/PuzzleStart/Booster  at 250 -71
      UIIDComponent ID=23
      TutorialMaskSettingForRectComponent
      @Icon
        Image Sprite=Puzzle/Images/Piece/Dynamite
        /Star  at 42 -30  size 80 80
          Image Sprite=Puzzle/Images/Piece/RainbowStar TakesTouches=no
    /Button_BoosterLock_2 = Resident/PuzzleStart/BoosterLock  at 250 -71
  /AdBalloon_Booster  anchor top-right  at -26 -26  size 78 78  inactive
    Animator Asset=Resident/PuzzleStart/AdBalloon
    Image Sprite=Common/Images/RoundAmber TakesTouches=no
    /Picture  size 52 52
      Image Sprite=Common/Images/Icon/Video TakesTouches=no
  /PancakeDays  fill  inactive
    /Cook  size 580 801
      StandsBeside IsLeft
      /Slide_0  fill
        Animator Asset=Resident/PuzzleStart/FromLeft
        /Picture  fill
          Animator Asset=Resident/Event/Idle
          Image Sprite=Resident/Event/PancakeEvent/Images/CarlosCook TakesTouches=no
    /Table  size 590 720
      StandsBeside
      /Slide_1  fill
        Animator Asset=Resident/PuzzleStart/FromRight
        /Pancakes = Resident/Event/PancakeEvent/PancakeObject
  /Base_Play  fill
    /Button_Play = Common/Button  anchor bottom  at -170 116  size 420 132
      @Label gone
      /Text_Play  fill 20  at 0 6
        Text Font=Fonts/Title Size=56 SmallestSize=30 Style=Look/Outlined Color=paper TakesTouches=no
    /Button_Exit = Common/Button  anchor bottom  at 230 116  size 300 116
      Image Sprite=Common/Images/ButtonPlum
      @Label
        Text Size=44
        UITextControl textID=UT9204
  /Base_Challenge  fill  inactive
    /Button_Next = Common/Button  anchor bottom  at -170 116  size 420 132
      @Label
        Text Size=56
        UITextControl textID=UT9231
    /Button_Home = Common/Button  anchor bottom  at 230 116  size 300 116
      Image Sprite=Common/Images/ButtonPlum
      @Label
        Text Size=40
        UITextControl textID=UT9232
