base Common/Window
@Base/Header/Title
  UITextControl textID=UT9209
@Base  size 860 620
  /Booster_Image  at 0 130  size 200 200
    Image
    SpriteVariationControl Sprites=[Puzzle/Images/Piece/Bomb Puzzle/Images/Piece/RainbowStar Resident/SpriteAtlas/atlas_Common_6x6_01/Dynamite_RB]
  /Text_Description_02  at 0 -50  size 760 150
    Text Font=Fonts/Body Size=48 SmallestSize=26 Color=ink
    FontAsset
  /Button_Continue = Common/Button  anchor bottom  at -190 108
    @Label
      UITextControl textID=UT9210
  /Button_Exit = Common/Button  anchor bottom  at 190 108
    Image Sprite=Common/Images/ButtonPlum
    @Label
      UITextControl textID=UT9211
