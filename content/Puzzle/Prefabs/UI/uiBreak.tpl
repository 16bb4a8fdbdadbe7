base Common/Window
@Base/Header/Title
  UITextControl textID=UT9221
@Base  size 900 620
  GoalList
  /Position_Single  at 0 60  size 10 10
  /Goal_0 = Puzzle/Prefabs/UI/GoalRow  at 0 138
  /Goal_1 = Puzzle/Prefabs/UI/GoalRow  at 0 10
  /Cost  at 0 -92  size 780 56  inactive
    Text Font=Fonts/Body Size=40 SmallestSize=26 Color=ink TakesTouches=no
    UITextControl textID=UT9243
  /Button_Continue = Common/Button  anchor bottom  at -200 112
    @Label
      UITextControl textID=UT9216
  /Button_Exit = Common/Button  anchor bottom  at 200 112
    Image Sprite=Common/Images/ButtonPlum
    @Label
      UITextControl textID=UT9222
