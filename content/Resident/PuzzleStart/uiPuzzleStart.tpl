// Before a stage, and after a loss: goals, boosters and the way in.
size 1920 1080
Canvas SortingLayer=UI_1 Grows=1.5
/BackGround  fill -40
  Image Color=black/50
/Base  at 50 0  size 940 880
  Animator Asset=Common/Window
  CanvasGroup
  Image Sprite=Common/Images/Panel
  /Header  anchor top  at 0 -6  size 440 104
    Image Sprite=Common/Images/Ribbon
    /Text_Title  fill 16  at 0 4
      Text Font=Fonts/Title Size=52 SmallestSize=28 Style=Look/Outlined Color=paper
  /Image_Normal  inactive
  /Image_Hard  anchor top  at 0 -92  size 260 70  inactive
    Image Sprite=Common/Images/ButtonPlum
    /Words  fill 10  at 0 4
      Text Font=Fonts/Title Size=36 Style=Look/Outlined Color=paper
      UITextControl textID=UT9201
  /Image_VeryHard  anchor top  at 0 -92  size 300 70  inactive
    Image Sprite=Common/Images/ButtonAmber
    /Words  fill 10  at 0 4
      Text Font=Fonts/Title Size=36 Style=Look/Outlined Color=paper
      UITextControl textID=UT9202
  /Position_Single  at 0 220  size 10 10
  /Goals  at 0 220  size 800 190
    Image Sprite=Common/Images/PanelDark
    Row Gap=30
    /Goal_0 = Puzzle/Prefabs/UI/GoalBig
    /Goal_1 = Puzzle/Prefabs/UI/GoalBig
  /Hint  at 0 86  size 800 50
    Text Font=Fonts/Title Size=34 Color=ink
    UITextControl textID=UT9203
  /Button_Booster_0  at -250 -50  size 210 210
    Image Sprite=Common/Images/PanelDark
    Button
    ButtonTapSeComponent
    PressMotion
    /Image_On  fill  inactive
      Image Sprite=Common/Images/ButtonAmber TakesTouches=no
    /Icon  at 0 12  size 128 128
      Image Sprite=Puzzle/Images/Piece/Bomb TakesTouches=no
    /Image_Num  anchor bottom  at 0 14  size 92 62
      Image Sprite=Common/Images/Ribbon TakesTouches=no
      /Text_Num  fill 6  at 0 3
        Text Font=Fonts/Title Size=36 SmallestSize=20 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
    /Image_Check  anchor bottom-right  at -22 22  size 64 64  inactive
      Image Sprite=Puzzle/Images/UI/Check TakesTouches=no
    /Image_AdCheck  anchor bottom-right  at -22 22  size 64 64  inactive
      Image Sprite=Puzzle/Images/UI/Check Color=gold TakesTouches=no
    /Image_Infinite  anchor bottom  at 0 14  size 170 62  inactive
      Image Sprite=Common/Images/Ribbon TakesTouches=no
      /Time_Text  fill 6  at 0 3
        Text Font=Fonts/Title Size=30 SmallestSize=16 Style=Look/Outlined Color=gold Breaks=no TakesTouches=no
  /Button_BoosterLock_0  at -250 -50  size 210 210
    Image Color=teal-deep/0
    Animator Asset=Resident/PuzzleStart/Lock
    /Padlock  at 0 6  size 110 110
      Image Sprite=Puzzle/Images/UI/Lock TakesTouches=no
  /Button_Booster_1  at 0 -50  size 210 210
    Image Sprite=Common/Images/PanelDark
    Button
    ButtonTapSeComponent
    PressMotion
    /Image_On  fill  inactive
      Image Sprite=Common/Images/ButtonAmber TakesTouches=no
    /Icon  at 0 12  size 128 128
      Image Sprite=Puzzle/Images/Piece/RainbowStar TakesTouches=no
    /Image_Num  anchor bottom  at 0 14  size 92 62
      Image Sprite=Common/Images/Ribbon TakesTouches=no
      /Text_Num  fill 6  at 0 3
        Text Font=Fonts/Title Size=36 SmallestSize=20 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
    /Image_Check  anchor bottom-right  at -22 22  size 64 64  inactive
      Image Sprite=Puzzle/Images/UI/Check TakesTouches=no
    /Image_AdCheck  anchor bottom-right  at -22 22  size 64 64  inactive
      Image Sprite=Puzzle/Images/UI/Check Color=gold TakesTouches=no
    /Image_Infinite  anchor bottom  at 0 14  size 170 62  inactive
      Image Sprite=Common/Images/Ribbon TakesTouches=no
      /Time_Text  fill 6  at 0 3
        Text Font=Fonts/Title Size=30 SmallestSize=16 Style=Look/Outlined Color=gold Breaks=no TakesTouches=no
  /Button_BoosterLock_1  at 0 -50  size 210 210
    Image Color=teal-deep/0
    Animator Asset=Resident/PuzzleStart/Lock
    /Padlock  at 0 6  size 110 110
      Image Sprite=Puzzle/Images/UI/Lock TakesTouches=no
  /Button_Booster_2  at 250 -50  size 210 210
    Image Sprite=Common/Images/PanelDark
    Button
    ButtonTapSeComponent
    PressMotion
    /Image_On  fill  inactive
      Image Sprite=Common/Images/ButtonAmber TakesTouches=no
    /Icon  at 0 12  size 128 128
      Image Sprite=Puzzle/Images/Piece/Dynamite TakesTouches=no
    /IconStar  at 42 -18  size 80 80
      Image Sprite=Puzzle/Images/Piece/RainbowStar TakesTouches=no
    /Image_Num  anchor bottom  at 0 14  size 92 62
      Image Sprite=Common/Images/Ribbon TakesTouches=no
      /Text_Num  fill 6  at 0 3
        Text Font=Fonts/Title Size=36 SmallestSize=20 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
    /Image_Check  anchor bottom-right  at -22 22  size 64 64  inactive
      Image Sprite=Puzzle/Images/UI/Check TakesTouches=no
    /Image_AdCheck  anchor bottom-right  at -22 22  size 64 64  inactive
      Image Sprite=Puzzle/Images/UI/Check Color=gold TakesTouches=no
    /Image_Infinite  anchor bottom  at 0 14  size 170 62  inactive
      Image Sprite=Common/Images/Ribbon TakesTouches=no
      /Time_Text  fill 6  at 0 3
        Text Font=Fonts/Title Size=30 SmallestSize=16 Style=Look/Outlined Color=gold Breaks=no TakesTouches=no
  /Button_BoosterLock_2  at 250 -50  size 210 210
    Image Color=teal-deep/0
    Animator Asset=Resident/PuzzleStart/Lock
    /Padlock  at 0 6  size 110 110
      Image Sprite=Puzzle/Images/UI/Lock TakesTouches=no
  /AdBalloon_Booster  anchor top-right  at -26 -26  size 78 78  inactive
    Animator Asset=Resident/PuzzleStart/AdBalloon
    Image Sprite=Common/Images/RoundAmber TakesTouches=no
    /Picture  size 52 52
      Image Sprite=Common/Images/Icon/Camera TakesTouches=no
  /Button_Play = Common/Button  anchor bottom  at 170 116  size 420 132
    @Label gone
    /Text_Play  fill 20  at 0 6
      Text Font=Fonts/Title Size=56 SmallestSize=30 Style=Look/Outlined Color=paper TakesTouches=no
  /Button_Exit = Common/Button  anchor bottom  at -230 116  size 300 116
    Image Sprite=Common/Images/ButtonPlum
    @Label
      Text Size=40
      UITextControl textID=UT9204
