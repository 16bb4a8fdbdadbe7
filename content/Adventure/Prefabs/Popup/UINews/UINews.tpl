// What is new in the game.
size 1920 1080
Canvas Grows=1.5
UINewsController
/BackGround  fill -40
  Image Color=black/50
/Body  size 1160 900
  Animator Asset=Common/Window
  WindowMotion
  CanvasGroup
  Image Sprite=Common/Images/Panel
  /Header  anchor top  at 0 -6  size 440 104
    Image Sprite=Common/Images/Ribbon TakesTouches=no
    /Title  fill 16  at 0 4
      Text Font=Fonts/Title Size=52 SmallestSize=28 Style=Look/Outlined Color=paper TakesTouches=no
      UITextControl textID=NEWS_TITLE
  /List = Adventure/Prefabs/MainMenu/List  at 0 36  size 1080 628
    ScrollList Gap=0,18
    @Up  at 400 -48
    @Down  at 480 -48
    @View/Content  size 1080 0
    @View/Content/Row  size 1060 230
      NewsContent
      Image Sprite=Common/Images/Row
      /Icon  anchor left  at 142 4  size 240 180
        Image KeepsShape TakesTouches=no
      /TitleText  at 110 66  size 720 56
        Text Font=Fonts/Title Size=42 SmallestSize=28 Color=ink Align=Left Breaks=no TakesTouches=no
      /SentenceText  at 110 -2  size 720 90
        Text Font=Fonts/Body Size=38 SmallestSize=26 Color=ink Align=Left Stand=Top TakesTouches=no
      /DateText  at -70 -76  size 360 40
        Text Font=Fonts/Body Size=32 SmallestSize=26 Color=teal Align=Left Breaks=no TakesTouches=no
      /Details_Button = Common/Button  anchor bottom-right  at -120 48  size 200 72
        @Label
          Text Size=34
          UITextControl textID=NEWS_READ
  /Empty  at 0 30  size 900 120  inactive
    Text Font=Fonts/Body Size=50 Color=ink TakesTouches=no
    UITextControl textID=NEWS_NONE
  /Close_Button = Common/Button  anchor bottom  at 0 92  size 320 108
    Image Sprite=Common/Images/ButtonPlum
    @Label
      UITextControl textID=NEWS_CLOSE
