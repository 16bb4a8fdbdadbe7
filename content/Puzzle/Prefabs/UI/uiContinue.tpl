// It stands beside the board, so that all of it can be seen: would these moves do? In high windows it lies below.
base Common/Window
Canvas Grows=1.2
@Base/Header  at 0 -4  size 344 156
  HighPlace At=0,-6 Size=780,96
@Base/Header/Title  fill 8  at 0 4
  Text Size=60 SmallestSize=24 LineSpacing=0.75
  UITextControl textID=UT9215
@Base  anchor bottom-right  at -186 428  size 356 820
  HighPlace At=-596,180 Size=1180,330
  GoalList
  /Offer  anchor top  at 0 -196  size 320 250
    HighPlace At=-404,-186
    Row Stands Gap=2
    /Plus  size 310 138
      Animator Asset=Puzzle/Prefabs/UI/Offer
      /Rays  size 250 250
        Image Sprite=Common/Images/Rays Color=amber/80 TakesTouches=no
      /Shine  size 300 230
        Image Sprite=Puzzle/Images/Effect/Glow Color=gold TakesTouches=no
      /Plate  size 290 130
        Image Sprite=Common/Images/PanelDark TakesTouches=no
      /Image_Moves  at -68 0  size 100 100
        Image Sprite=Puzzle/Images/UI/Moves TakesTouches=no
      /Image_Clock  at -84 0  size 88 88  inactive
        Image Sprite=Puzzle/Images/UI/Clock TakesTouches=no
      /Text_PlusCount  at 58 0  size 144 120
        Text Font=Fonts/Title Size=96 SmallestSize=40 Style=Look/OutlinedTeal Color=gold Breaks=no TakesTouches=no
    /Items  size 310 88
      Row Gap=8
      /Item_0 = Puzzle/Prefabs/UI/ContinueItem  size 88 88
      /Item_1 = Puzzle/Prefabs/UI/ContinueItem  size 88 88
      /Item_2 = Puzzle/Prefabs/UI/ContinueItem  size 88 88
  /Goals  anchor top  at 0 -418  size 320 220
    HighPlace At=-30,-186
    /Position_Single  size 10 10
    /Goal_0 = Puzzle/Prefabs/UI/GoalRow  at 0 54  scale 0.82
    /Goal_1 = Puzzle/Prefabs/UI/GoalRow  at 0 -54  scale 0.82
  /Button_Continue = Common/Button  anchor bottom  at 0 202  size 320 132
    HighPlace At=372,206
    @Label  at 0 30  anchor 0.5 0.5  size 280 56
      UITextControl textID=UT9216
    /Price  at 0 -22  size 240 56
      Row Gap=10
      /Image_Coin  size 54 54
        Image Sprite=Puzzle/Images/UI/Coin TakesTouches=no
      /Text_Price  size 92 56
        Text Font=Fonts/Title Size=46 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
        TextFit Wide
  /Button_Exit = Common/Button  anchor bottom  at 0 74  size 290 100
    HighPlace At=372,84
    Image Sprite=Common/Images/ButtonPlum
    @Label
      Text Size=42
      UITextControl textID=UT9217
