base Puzzle/Prefabs/UI/uiBreak
@Base/Header/Title
  Text Words="Not this time"
@Base/Button_Continue/Label
  Text Words="Try again"
@Base/Button_Exit/Label
  Text Words="Leave"
