// Opens an answer of the help pages: Type says whether one or a group, PublishId which.
size 72 75
Image Sprite=Common/Images/RoundTeal
Button
ButtonTapSeComponent
PressMotion
ButtonOpenSupportService Type=FAQSingle
/Mark  at 0 3  size 60 60
  Text Words=? Font=Fonts/Title Size=44 Style=Look/OutlinedTeal Color=paper TakesTouches=no
