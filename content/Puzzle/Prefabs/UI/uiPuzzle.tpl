// Around the board: what is asked for at the left, what helps below it and at the right. In high windows above and below it, and larger.
size 1920 1080
Canvas
/Image_ScoreBoard  anchor top-left  at 250 -328  size 404 560
  PuzzleScreenBehaviourSub
  HighPlace At=571,-266 Size=720,280 Scale=1.4
  Image Sprite=Common/Images/Panel TakesTouches=no
  SpriteVariationControl Sprites=[Common/Images/Panel Common/Images/PanelHard Common/Images/PanelVeryHard]
  /Name  anchor top  at 0 -14  size 300 92
    HighPlace At=-170,-14
    Image Sprite=Common/Images/Ribbon TakesTouches=no
    SpriteVariationControl Sprites=[Common/Images/Ribbon Common/Images/RibbonHard Common/Images/RibbonVeryHard]
    /Text_StageNo  at 0 4  fill 14
      Text Font=Fonts/Title Size=44 SmallestSize=24 Style=Look/Outlined Color=paper TakesTouches=no
  /Moves  anchor top  at 0 -170  size 320 190
    HighPlace At=-170,-160
    Image Sprite=Common/Images/PanelDark TakesTouches=no
    SpriteVariationControl Sprites=[Common/Images/PanelDark Common/Images/PanelDarkHard Common/Images/PanelDarkVeryHard]
    /Image_Arrow  anchor left  at 72 4  size 92 92
      Image Sprite=Puzzle/Images/UI/Moves TakesTouches=no
    /Image_Clock  anchor left  at 70 6  size 88 88  inactive
      Image Sprite=Puzzle/Images/UI/Clock TakesTouches=no
    // Larger than the size that the code gives the number.
    /Large  anchor right  at -104 6  size 130 120  scale 1.5
      /Text_MoveCount  size 130 120
        Animator Asset=Puzzle/Prefabs/UI/MoveCount
        Text Font=Fonts/Title Color=paper Breaks=no TakesTouches=no
  /Goals  anchor bottom  at 0 142  size 340 220
    HighPlace At=175,136
    Row Gap=16
    /Goal_0 = Puzzle/Prefabs/UI/GoalCounter
    /Goal_1 = Puzzle/Prefabs/UI/GoalCounter
/Image_Gauge  anchor bottom-left  at 250 165  size 404 370
  PuzzleScreenBehaviourSub
  HighPlace At=330,227 Scale=1.4
  /Tube  at 116 19  size 88 240
    Image Sprite=Puzzle/Images/UI/Tube TakesTouches=no
    /Image_GaugePower  size 68 220
      Image Sprite=Puzzle/Images/UI/TubeFill Fill=FromBottom FillAmount=0 TakesTouches=no
    /Glass  size 88 240
      Image Sprite=Puzzle/Images/UI/TubeGlass TakesTouches=no
/Option = Puzzle/Prefabs/UI/uiPuzzleOption  anchor top-right  at -110 -110
  PuzzleScreenBehaviourSub
  HighPlace At=-150,-150 Scale=1.4
/Image_Spoon  anchor bottom-right  at -130 130  size 170 176
  HighPlace At=-180,180 Scale=1.4
  Image Sprite=Common/Images/RoundAmber
  UIHelpItem
  Button DisabledColor=#ffffffd0 DisabledSprite=Common/Images/RoundGrey
  ButtonTapSeComponent
  PressMotion
  /On  fill
    Animator Asset=Puzzle/Prefabs/UI/InHand
    /Hammer  at 0 6  size 132 132
      Image Sprite=Puzzle/Images/UI/Hammer TakesTouches=no
  /Off  fill
    /Hammer  at 0 6  size 112 112
      Image Sprite=Puzzle/Images/UI/Hammer TakesTouches=no
  /Count  anchor bottom-right  at -30 26  size 100 72
    Image Sprite=Common/Images/Ribbon TakesTouches=no
    /Text_SpoonCount  at 0 3  fill 6
      Text Font=Fonts/Title Size=38 SmallestSize=20 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
// Said once, above the board, when the last moves begin.
/FewMoves  anchor top  at 50 -76  size 560 116  inactive
  HighPlace At=0,-540 Scale=1.4
  Animator Asset=Puzzle/Prefabs/UI/FewMoves
  CanvasGroup TakesTouches=no
  Image Sprite=Common/Images/Ribbon TakesTouches=no
  /Words  at 0 6  fill 24
    Text Font=Fonts/Title Size=62 SmallestSize=36 Style=Look/Outlined Color=paper TakesTouches=no
