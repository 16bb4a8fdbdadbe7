// A booster for an advert, or one of the player's own.
size 1920 1080
Canvas SortingLayer=UI_1 Grows=1.5
UIAdBooster
/BackGround  fill -40
  Image Color=black/40
/Base  size 900 640
  Animator Asset=Common/Window
  WindowMotion
  CanvasGroup
  Image Sprite=Common/Images/Panel
  /Header  anchor top  at 0 -6  size 640 104
    Image Sprite=Common/Images/Ribbon
    /Title  fill 16  at 0 4
      Text Font=Fonts/Title Size=44 SmallestSize=24 Style=Look/Outlined Color=paper
      UITextControl textID=UT9224
  /Rays  at 0 104  size 390 390
    Image Sprite=Common/Images/Rays Color=amber/35 TakesTouches=no
  /Booster_Image  at 0 116  size 210 210
    Image
    SpriteVariationControl Sprites=[Puzzle/Images/Piece/Bomb Puzzle/Images/Piece/RainbowStar Resident/SpriteAtlas/atlas_Common_6x6_01/Dynamite_RB]
  /Words  at 0 -58  size 780 110
    Text Font=Fonts/Body Size=50 SmallestSize=22 Color=ink
    FontAsset
    UITextControl textID=UT9225
  /Button_Watching = Common/Button  anchor bottom  at -205 116  size 390 120
    Button Clicked=@:OnClick_Watching
    /Icon  anchor left  at 72 4  size 88 88
      Image Sprite=Common/Images/Icon/Video TakesTouches=no
    @Label  at 46 6
      Text Size=46
      UITextControl textID=UT9226
  /Button_Consumption = Common/Button  anchor bottom  at 205 116  size 390 120
    Image Sprite=Common/Images/ButtonTeal
    Button Clicked=@:OnClick_Consumption
    /Icon_Item  anchor left  at 72 4  size 84 84
      Image TakesTouches=no
      SpriteVariationControl Sprites=[Puzzle/Images/Piece/Bomb Puzzle/Images/Piece/RainbowStar Puzzle/Images/Piece/Dynamite]
    @Label  at 46 6
      Text Size=46
      UITextControl textID=UT9227
  /CloseButton  anchor top-right  at -18 -18  size 84 84
    Image Sprite=Common/Images/Close
    Button Clicked=@:OnClick_Cancel
    ButtonTapSeComponent
    PressMotion
