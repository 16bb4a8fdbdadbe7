// What the coin shop sells, with its price.
ShopItemContent
Image Sprite=Common/Images/Row
SpriteVariationControl Sprites=[Common/Images/Row Common/Images/SlotChosen]
/Picture  size 150 150
  Image KeepsShape TakesTouches=no
/Amount  size 240 60
  Row Gap=8
  /Icon  size 54 54
    Image Sprite=Common/Images/Icon/Coin TakesTouches=no
  /Coins  size 150 60
    Text Font=Fonts/Title Size=46 Color=ink Breaks=no TakesTouches=no
    TextFit Wide
/Button_Buy = Common/Button  size 250 104
  @Label gone
  /Price  fill 16  at 0 5
    Text Font=Fonts/Title Size=44 SmallestSize=24 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
/Badge  anchor top-left  at 92 -12  size 190 52  turn 4  inactive
  Image Sprite=Common/Images/Ribbon TakesTouches=no
  /Words  fill 8  at 0 2
    Text Font=Fonts/Title Size=28 SmallestSize=20 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
    UITextControl
