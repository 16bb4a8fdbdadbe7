base Common/Window
@Base/Header/Title
  UITextControl textID=UT9221
@Base  size 900 540
  GoalList
  /Goals  at 0 66  size 700 130  scale 1.2
    Row Gap=10
    /Position_Single  size 0 0
    /Goal_0 = Puzzle/Prefabs/UI/GoalRow
    /Goal_1 = Puzzle/Prefabs/UI/GoalRow
  /Cost  at 0 -56  size 780 56  inactive
    Text Font=Fonts/Body Size=42 SmallestSize=26 Color=ink TakesTouches=no
    UITextControl textID=UT9243
  /Button_Continue = Common/Button  anchor bottom  at -200 112
    @Label
      UITextControl textID=UT9216
  /Button_Exit = Common/Button  anchor bottom  at 200 112
    Image Sprite=Common/Images/ButtonPlum
    @Label
      UITextControl textID=UT9222
