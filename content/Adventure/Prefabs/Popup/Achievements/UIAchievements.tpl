// All achievements on one page.
base Common/Window
Canvas SortingLayer=UI_1 Grows=1.4
UIAchievements
@BackGround active
  Button Clicked=@:Close Tints=no
@Base  at 0 -20  size 1260 960
@Base/Header/Title
  UITextControl textID=MENU_ACHIEVEMENTS
@Base
  /Count  anchor top-left  at 110 -66  size 160 60
    Text Font=Fonts/Title Size=42 Color=wood-dark Breaks=no TakesTouches=no
  /List = Adventure/Prefabs/MainMenu/List  at 0 6  size 1180 736
    ScrollList Gap=8,14
    @View/Content/Row  size 288 360
      AchievementMedal
      Image Sprite=Common/Images/Row TakesTouches=no
      /Medal  at 0 76  size 176 176
        Image TakesTouches=no
      /Done  at 74 134  size 64 64
        Image Sprite=Common/Images/CheckOn TakesTouches=no
      /Name  at 0 -50  size 264 52
        Text Font=Fonts/Title Size=36 SmallestSize=24 Color=ink Breaks=no TakesTouches=no
      /How  at 0 -98  size 256 48
        Text Font=Fonts/Body Size=32 SmallestSize=24 Color=ink TakesTouches=no
      /Bar  at 0 -144  size 230 34
        Image Sprite=Common/Images/GaugeFrame TakesTouches=no
        /Fill  anchor left  pivot left  size 0 34
          Image Sprite=Common/Images/GaugeFillLeaf TakesTouches=no
        /Number  fill  at 0 2
          Text Font=Fonts/Title Size=28 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
  /CloseButton  anchor top-right  at -18 -18  size 84 84
    Image Sprite=Common/Images/Close
    Button Clicked=@:Close
    BackKeyEventComponent
    PressMotion
