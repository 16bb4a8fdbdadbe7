// A pack of boosters or hammers for coins.
base Common/Window
Canvas SortingLayer=FrontUI_1
HelpItemShopWindow
@BackGround active
  Button Clicked=@:Close Tints=no
@Base  size 820 760
@Base/Header  size 620 104
@Base
  /Balance = Resident/Market/CoinBalance  anchor top-left  at 164 -112
    @Tumble  at 260 160
  /Rays  at 0 96  size 400 400
    Image Sprite=Common/Images/Rays Color=amber/35 TakesTouches=no
    ImageRotateInfinity
  /Picture  at 0 100  size 220 220
    Image KeepsShape TakesTouches=no
    SpriteVariationControl Sprites=[Resident/SpriteAtlas/atlas_Common_6x6_01/HelpItem_000 Resident/SpriteAtlas/atlas_Common_6x6_01/Bomb Resident/SpriteAtlas/atlas_Common_6x6_01/RB Resident/SpriteAtlas/atlas_Common_6x6_01/Dynamite_RB]
  /PackCount  at 124 20  size 130 80
    Text Font=Fonts/Title Size=64 SmallestSize=30 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
  /Words  at 0 -100  size 700 110
    Text Font=Fonts/Body Size=50 SmallestSize=24 Color=ink TakesTouches=no
  /Button_Buy = Common/Button  anchor bottom  at 0 116  size 380 128
    @Label gone
    /Cost  at 0 5  size 340 80
      Row Gap=16
      /Icon  size 76 76
        Image Sprite=Common/Images/Icon/Coin TakesTouches=no
      /Price  size 200 80
        Text Font=Fonts/Title Size=56 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
        TextFit Wide
  /CloseButton  anchor top-right  at -18 -18  size 84 84
    Image Sprite=Common/Images/Close
    Button Clicked=@:Close
    BackKeyEventComponent
    PressMotion
