// It lies low, beside whoever comes in, so that the board can be seen: would these moves do?
base Common/Window
Canvas Grows=1.2
@Base/Header  size 780 96
@Base/Header/Title
  UITextControl textID=UT9215
@Base  anchor bottom-left  at 1006 180  size 1180 330
  GoalList
  /Position_Single  at -92 -24  size 10 10
  /Goal_0 = Puzzle/Prefabs/UI/GoalRow  at -92 28  scale 0.86
  /Goal_1 = Puzzle/Prefabs/UI/GoalRow  at -92 -82  scale 0.86
  /Offer  at -424 -22  size 320 250
    Row Stands Gap=2
    /Plus  size 310 138
      Animator Asset=Puzzle/Prefabs/UI/Offer
      /Rays  size 340 340
        Image Sprite=Common/Images/Rays Color=amber/80 TakesTouches=no
      /Shine  size 420 280
        Image Sprite=Puzzle/Images/Effect/Glow Color=gold TakesTouches=no
      /Plate  size 300 130
        Image Sprite=Common/Images/PanelDark TakesTouches=no
      /Image_Moves  at -68 0  size 100 100
        Image Sprite=Puzzle/Images/UI/Moves TakesTouches=no
      /Image_Clock  at -92 0  size 88 88  inactive
        Image Sprite=Puzzle/Images/UI/Clock TakesTouches=no
      /Text_PlusCount  at 58 0  size 180 120
        Text Font=Fonts/Title Size=96 SmallestSize=40 Style=Look/OutlinedTeal Color=gold Breaks=no TakesTouches=no
    /Items  size 310 88
      Row Gap=8
      /Item_0 = Puzzle/Prefabs/UI/ContinueItem  size 88 88
      /Item_1 = Puzzle/Prefabs/UI/ContinueItem  size 88 88
      /Item_2 = Puzzle/Prefabs/UI/ContinueItem  size 88 88
  /Button_Continue = Common/Button  at 354 40  size 420 120
    @Label  at -84 6  anchor 0.5 0.5  size 200 90
      UITextControl textID=UT9216
    /Image_Coin  at 60 6  size 66 66
      Image Sprite=Puzzle/Images/UI/Coin TakesTouches=no
    /Text_Price  at 142 6  size 110 70
      Text Font=Fonts/Title Size=46 SmallestSize=24 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
  /Button_Exit = Common/Button  at 354 -86  size 340 104
    Image Sprite=Common/Images/ButtonPlum
    @Label
      UITextControl textID=UT9217
