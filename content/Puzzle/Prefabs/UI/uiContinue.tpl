base Common/Window
@Base/Header/Title
  UITextControl textID=UT9215
@Base  size 980 720
  GoalList
  /Position_Single  at 238 46  size 10 10
  /Goal_0 = Puzzle/Prefabs/UI/GoalRow  at 238 128  scale 1.15
  /Goal_1 = Puzzle/Prefabs/UI/GoalRow  at 238 -36  scale 1.15
  /Offer  at -210 46  size 420 330
    Row Stands Gap=4
    /Plus  size 380 190
      Animator Asset=Puzzle/Prefabs/UI/Offer
      /Rays  size 470 470
        Image Sprite=Common/Images/Rays Color=amber/80 TakesTouches=no
      /Shine  size 560 400
        Image Sprite=Puzzle/Images/Effect/Glow Color=gold TakesTouches=no
      /Plate  size 370 160
        Image Sprite=Common/Images/PanelDark TakesTouches=no
      /Image_Moves  at -84 0  size 124 124
        Image Sprite=Puzzle/Images/UI/Moves TakesTouches=no
      /Image_Clock  at -112 0  size 108 108  inactive
        Image Sprite=Puzzle/Images/UI/Clock TakesTouches=no
      /Text_PlusCount  at 72 0  size 220 140
        Text Font=Fonts/Title Size=116 SmallestSize=40 Style=Look/OutlinedTeal Color=gold Breaks=no TakesTouches=no
    /Items  size 380 128
      Row Gap=14
      /Item_0 = Puzzle/Prefabs/UI/ContinueItem
      /Item_1 = Puzzle/Prefabs/UI/ContinueItem
      /Item_2 = Puzzle/Prefabs/UI/ContinueItem
  /Button_Continue = Common/Button  anchor bottom  at -210 120  size 420 126
    @Label  at -84 6  anchor 0.5 0.5  size 200 90
      UITextControl textID=UT9216
    /Image_Coin  at 60 6  size 66 66
      Image Sprite=Puzzle/Images/UI/Coin TakesTouches=no
    /Text_Price  at 142 6  size 110 70
      Text Font=Fonts/Title Size=46 SmallestSize=24 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
  /Button_Exit = Common/Button  anchor bottom  at 230 120
    Image Sprite=Common/Images/ButtonPlum
    @Label
      UITextControl textID=UT9217
