// The running sale.
base Common/Window
Canvas SortingLayer=UI_1
UICampaignShop
@BackGround active
  Button Clicked=@:Close Tints=no
@Base  size 1080 860
@Base/Header  size 700 104
@Base
  /Rays  at -270 110  size 560 560
    Image Sprite=Common/Images/Rays Color=amber/45 TakesTouches=no
    ImageRotateInfinity
  /Picture  at -270 110  size 370 330
    Image Sprite=Common/Images/Reward/ChestOpen KeepsShape TakesTouches=no
  /Discount  at -420 262  size 176 176  turn 12
    Image Sprite=Common/Images/RoundPlum TakesTouches=no
    /Discount_Number  size 150 80
      Text Font=Fonts/Title Size=56 SmallestSize=30 Style=Look/Outlined Color=gold Breaks=no TakesTouches=no
  /Coins  at 230 212  size 440 110
    Image Sprite=Common/Images/PanelDark TakesTouches=no
    /Icon  anchor left  at 70 0  size 96 96
      Image Sprite=Common/Images/Icon/Coin TakesTouches=no
    /Coin_Text  at 50 0  size 280 80
      Text Font=Fonts/Title Size=64 SmallestSize=34 Style=Look/OutlinedTeal Color=paper Breaks=no TakesTouches=no
  /Plus  at 230 124  size 60 60
    Text Words=+ Font=Fonts/Title Size=56 Color=ink TakesTouches=no
  /Items  at 230 34  size 480 110
    Row Gap=26
    /Slot = Resident/Market/ItemSlot  scale 1.15  inactive
  /Text_Exp  at 0 -112  size 920 84
    Text Font=Fonts/Body Size=46 SmallestSize=24 Color=ink TakesTouches=no
  /Clock  at -80 -190  size 58 58
    Image Sprite=Common/Images/Icon/Clock TakesTouches=no
  /Time  at 34 -190  size 200 56
    Text Font=Fonts/Title Size=40 SmallestSize=24 Color=ink Breaks=no TakesTouches=no
  /Original  anchor bottom  at -316 112  size 220 80
    /Text_OriginalPrice  fill
      Text Font=Fonts/Title Size=50 SmallestSize=28 Color=ink/70 Breaks=no TakesTouches=no
    /Line  size 150 7  turn -8
      Image Sprite=Common/Images/White Color=plum TakesTouches=no
  /Button_Buy = Common/Button  anchor bottom  at 0 112  size 400 132
    @Label gone
    /DiscountPrice_Text  fill 20  at 0 6
      Text Font=Fonts/Title Size=62 SmallestSize=32 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
  /CloseButton  anchor top-right  at -18 -18  size 84 84
    Image Sprite=Common/Images/Close
    Button Clicked=@:Close
    BackKeyEventComponent
    PressMotion
