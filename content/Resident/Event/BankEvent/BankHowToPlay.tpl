base Common/Window
Canvas SortingLayer=UI_1 Order=5
UIBankInfoController
@BackGround active
@Base  size 1240 660
@Base/Header  size 620 104
@Base/Header/Title
  UITextControl textID=BANK_HOW
@Base
  /Step_1  at -330 112
    /Picture  size 190 190
      Image Sprite=Common/Images/Icon/Trophy TakesTouches=no
  /Step_2  at 0 112
    /Picture  size 166 214
      Image Sprite=Resident/Event/BankEvent/Images/JarClosed TakesTouches=no
  /Step_3  at 330 112
    /Picture  size 166 214
      Image Sprite=Resident/Event/BankEvent/Images/JarOpen TakesTouches=no
  /Arrow_1  at -165 112  size 70 70
    Image Sprite=Common/Images/ArrowRight TakesTouches=no
  /Arrow_2  at 165 112  size 70 70
    Image Sprite=Common/Images/ArrowRight TakesTouches=no
  /Words  at 0 -72  size 1060 130
    Text Font=Fonts/Body Size=52 SmallestSize=40 Color=ink TakesTouches=no
    UITextControl textID=BANK_INFO
  /Button_OK = Common/Button  anchor bottom  at 0 100
    Button Clicked=@:Close
    BackKeyEventComponent
    @Label
      Text Words=OK
