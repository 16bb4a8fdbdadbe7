base Common/Window
@Base/Header/Title
  UITextControl textID=UT9221
@Base  size 920 460
  GoalList
  /Goals  at 0 64  size 700 130  scale 1.2
    Row Gap=10
    /Position_Single  size 0 0
    /Goal_0 = Puzzle/Prefabs/UI/GoalRow
    /Goal_1 = Puzzle/Prefabs/UI/GoalRow
  /Cost  at 0 -46  size 780 52  inactive
    Text Font=Fonts/Body Size=42 SmallestSize=26 Color=ink TakesTouches=no
    UITextControl textID=UT9243
  /Button_Continue = Common/Button  anchor bottom  at -204 98
    @Label
      UITextControl textID=UT9216
  /Button_Exit = Common/Button  anchor bottom  at 204 98
    Image Sprite=Common/Images/ButtonPlum
    @Label
      UITextControl textID=UT9222
