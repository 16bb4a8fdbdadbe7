// What a lesson says about a helper, with how many the player gets.
base Common/Window
UITutorialWindow
@Base  at 0 110  size 900 620
  Animator Asset=Puzzle/Prefabs/UI/uiTutoriawindow
  AnimationEvent
  /Rays  at -10 110  size 560 300
    Image Sprite=Common/Images/Rays Color=amber/45 KeepsShape TakesTouches=no
  /Picture  at -60 110  size 190 190
    Image
    SpriteVariationControl Sprites=[Puzzle/Images/UI/Hammer Puzzle/Images/Piece/Bomb Puzzle/Images/Piece/RainbowStar Resident/SpriteAtlas/atlas_Common_6x6_01/Dynamite_RB]
  /ItemCount  at 120 90  size 160 90
    Text Font=Fonts/Title Size=64 Style=Look/Outlined Color=gold Align=Left
  /Body  at 0 -60  size 780 140
    Text Font=Fonts/Body Size=48 SmallestSize=26 Color=ink LineSpacing=1.1
    FontAsset
  /Button_OK = Common/Button  anchor bottom  at 0 100  size 360 116
    Button Clicked=@:OnPusuAction
    BackKeyEventComponent
    @Label
      UITextControl textID=BT9103
