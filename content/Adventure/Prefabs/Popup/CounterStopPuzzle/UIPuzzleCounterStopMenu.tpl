// The tulips of the endless challenge, and the boxes that they open.
size 1920 1080
Canvas Grows=1.5
UIPuzzleCounterStopMenu
/BackGround  fill -40
  Image Color=black/50
/Body  size 1240 660
  Animator Asset=Common/Window
  WindowMotion
  CanvasGroup
  Image Sprite=Common/Images/Panel
  /Header  anchor top  at 0 -6  size 680 104
    Image Sprite=Common/Images/Ribbon TakesTouches=no
    /Title  fill 16  at 0 4
      Text Font=Fonts/Title Size=50 SmallestSize=28 Style=Look/Outlined Color=paper TakesTouches=no
      UITextControl textID=CHALLENGE_MENU
  /Bed  at 0 172  size 1180 130
    Row Gap=12
    /Round  size 340 90
      Text Font=Fonts/Title Size=56 Color=plum Breaks=no TakesTouches=no
      TextFit Wide
    /Item  size 130 130
      Animator Asset=Adventure/Prefabs/Popup/CounterStopPuzzle/Blossom
      Image Sprite=Common/Images/Icon/Flower TakesTouches=no
    /Count  size 200 90
      Text Font=Fonts/Title Size=56 Color=ink Breaks=no TakesTouches=no
      TextFit Wide
  /Time  at 460 176  size 240 60  inactive
    Text Font=Fonts/Title Size=40 Color=plum Breaks=no TakesTouches=no
  /Strip  at 0 -6  size 1180 190
    Image Sprite=Common/Images/PanelDark TakesTouches=no
    /Gauge  at -10 -42  size 1096 56
      AdvGaugeMove
      Image Sprite=Common/Images/GaugeFrame TakesTouches=no
      /Gauge_Image  anchor left  pivot left  at 8 0  size 1080 40
      /Gauge_Mask  anchor left  pivot left  at 8 0  size 0 40
        Image Sprite=Common/Images/GaugeFillPink TakesTouches=no
      /Percent_Text  anchor left  at 60 0  size 110 50
        Text Font=Fonts/Title Size=34 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
      /Reward = Adventure/Prefabs/MissionDialog/PresentBox  anchor left  at -24 0
        MissionDialogPresentBoxController RoomAtEnd=64
  /Play_Button = Common/Button  anchor bottom  at -170 112  size 460 128
    @Label gone
    /Play_Text  fill 24  at 0 6
      Text Font=Fonts/Title Size=54 SmallestSize=30 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
  /Close_Button = Common/Button  anchor bottom  at 250 112  size 300 112
    Image Sprite=Common/Images/ButtonPlum
    @Label
      Text Size=42
      UITextControl textID=UT9204
