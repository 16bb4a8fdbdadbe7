base Common/Window
@Base/Header/Title
  Text Words="So close!"
@Base  size 980 760
  /Position_Single  at -230 90  size 10 10
  /Goal_0 = Puzzle/Prefabs/UI/GoalRow  at -230 150
  /Goal_1 = Puzzle/Prefabs/UI/GoalRow  at -230 20
  /Offer  at 190 84  size 420 300
    Image Sprite=Common/Images/PanelDark TakesTouches=no
    /Image_Moves  at -86 44  size 110 110
      Image Sprite=Puzzle/Images/UI/Moves TakesTouches=no
    /Text_PlusCount  at 84 46  size 210 120
      Text Font=Fonts/Title Size=84 SmallestSize=40 Style=Look/OutlinedTeal Color=gold Breaks=no TakesTouches=no
    /Items  at 0 -80  size 380 104
      Row Gap=8
      /Item_0  size 96 96
        Image TakesTouches=no
      /Item_1  size 96 96
        Image TakesTouches=no
      /Item_2  size 96 96
        Image TakesTouches=no
  /Button_Continue = Common/Button  anchor bottom  at 210 120  size 400 130
    @Label  at 50 6
      Text Words="Go on"
    /Image_Coin  anchor left  at 66 8  size 64 64
      Image Sprite=Puzzle/Images/UI/Coin TakesTouches=no
    /Text_Price  anchor left  at 66 -20  size 90 40
      Text Font=Fonts/Title Size=32 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
  /Button_Exit = Common/Button  anchor bottom  at -230 120
    Image Sprite=Common/Images/ButtonPlum
    @Label
      Text Words="Stop here"
