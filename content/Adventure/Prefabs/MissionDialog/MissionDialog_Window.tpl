// The missions on offer. What the investigation will bring stands above them, below the player's counters.
size 1920 1080
Canvas Grows=1.5
UIMissionDialog
Animator Asset=Adventure/Prefabs/MissionDialog/Window
WindowMotion
CanvasGroup
/Body  anchor top  at 0 -210  size 1180 172
  CanvasGroup
  Image Sprite=Common/Images/PanelDark
  /Magnifier  anchor left  at 76 10  size 100 100
    Image Sprite=Common/Images/Icon/Magnifier TakesTouches=no
  /Words  anchor top-left  pivot left  at 142 -48  size 420 54
    Text Font=Fonts/Title Size=42 SmallestSize=26 Style=Look/OutlinedTeal Color=paper Align=Left Breaks=no TakesTouches=no
    UITextControl textID=MISSION_GAUGE
  /Gauge  anchor bottom-left  pivot left  at 140 50  size 900 56
    AdvGaugeMove
    Image Sprite=Common/Images/GaugeFrame TakesTouches=no
    /Gauge_Image  anchor left  pivot left  at 8 0  size 884 40
    /Gauge_Mask  anchor left  pivot left  at 8 0  size 0 40
      Image Sprite=Common/Images/GaugeFillAmber TakesTouches=no
    /Percent_Text  anchor left  at 78 0  size 130 50
      Text Font=Fonts/Title Size=36 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
    /Reward = Adventure/Prefabs/MissionDialog/PresentBox  anchor left  at 8 0
/Carousel  at 0 -96  size 1800 640
  UIMissionDialogPanelController
  /Cards
  /MissionDialog_Arrow_Left  at -310 0  size 108 112
    Image Sprite=Common/Images/ArrowLeft
    Button IsQuick
    PressMotion
  /MissionDialog_Arrow_Right  at 310 0  size 108 112
    Image Sprite=Common/Images/ArrowRight
    Button IsQuick
    PressMotion
/Close_Button = Common/Button  at 0 -472  size 300 100
  Image Sprite=Common/Images/ButtonPlum
  CanvasGroup
  @Label
    Text Size=42
    UITextControl textID=UT9204
