// A list that is moved by wheel, by hand or by its arrows. Whoever uses it says what its Row is.
size 660 660
ScrollList
/View  fill
  Image Color=paper/1
  RectMask
  ScrollView Content=@View/Content
  /Content  anchor top  pivot top  size 660 0
    /Row
/Up  anchor bottom  at -42 -38  size 64 64  turn -90  inactive
  Image Sprite=Common/Images/ArrowLeft
  Button IsQuick DisabledColor=white/35
  ButtonTapSeComponent
/Down  anchor bottom  at 42 -38  size 64 64  turn 90  inactive
  Image Sprite=Common/Images/ArrowLeft
  Button IsQuick DisabledColor=white/35
  ButtonTapSeComponent
