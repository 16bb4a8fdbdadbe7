// How many coins were earned, how many bought, and both together.
base Common/Window
Canvas SortingLayer=UI_1
UICheckCoinController
@BackGround active
  Button Clicked=@:Close Tints=no
@Base  size 760 580
@Base/Header/Title
  UITextControl textID=CHECKCOIN_TITLE
@Base
  /Free = Resident/CheckCoin/Line  at 0 120
    @Words
      UITextControl textID=CHECKCOIN_FREE
  /Pay = Resident/CheckCoin/Line  at 0 10
    @Words
      UITextControl textID=CHECKCOIN_PAY
  /Total = Resident/CheckCoin/Line  at 0 -130
    Image Sprite=Common/Images/PanelDark
    /Icon  at -262 0  size 76 76
      Image Sprite=Common/Images/Icon/Coin
    @Words  at -46 2
      Text Color=paper
      UITextControl textID=CHECKCOIN_TOTAL
    @Number
      Text Color=paper
  /CloseButton  anchor top-right  at -18 -18  size 84 84
    Image Sprite=Common/Images/Close
    Button Clicked=@:Close
    BackKeyEventComponent
    PressMotion
