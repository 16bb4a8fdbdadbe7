// The way to more ideas.
size 1920 1080
Canvas Grows=1.5
UINotEnoughIdeaWindow
/BackGround  fill -40
  Image Color=black/50
/Body  size 900 620
  Animator Asset=Common/Window
  WindowMotion
  CanvasGroup
  Image Sprite=Common/Images/Panel
  /Header  anchor top  at 0 -6  size 600 104
    Image Sprite=Common/Images/Ribbon TakesTouches=no
    /Title  fill 16  at 0 4
      Text Font=Fonts/Title Size=50 SmallestSize=28 Style=Look/Outlined Color=paper TakesTouches=no
      UITextControl textID=NO_IDEAS_TITLE
  /Lily  at -280 30  size 240 240
    Image Sprite=Adventure/Textures/FaceIcon/FI_0001_0004 TakesTouches=no
  /Ideas  at 130 90  size 440 150
    Image Sprite=Common/Images/PanelDark TakesTouches=no
    /Icon  at -120 4  size 120 120
      Image Sprite=Common/Images/Icon/Idea TakesTouches=no
    /Idea_Text  at 60 0  size 240 110
      Text Font=Fonts/Title Size=76 SmallestSize=40 Style=Look/OutlinedTeal Color=paper Breaks=no TakesTouches=no
  /Words  at 130 -50  size 480 110
    Text Font=Fonts/Title Size=38 SmallestSize=26 Color=ink TakesTouches=no
    UITextControl textID=NO_IDEAS_TEXT
  /PuzzleStart_Button = Common/Button  anchor bottom  at -170 116  size 400 128
    @Label gone
    /Stage_Text  fill 24  at 0 6
      Text Font=Fonts/Title Size=54 SmallestSize=30 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
  /Close_Button = Common/Button  anchor bottom  at 230 116  size 300 112
    Image Sprite=Common/Images/ButtonPlum
    @Label
      Text Size=42
      UITextControl textID=NO_IDEAS_LATER
