// What has happened so far, on a note.
fill  inactive
UIMainMenuSummary
Animator Asset=Adventure/Prefabs/MainMenu/Summary/SummaryWindow
WindowMotion
CanvasGroup
/Shade  fill -60
  CanvasGroup
  Image Color=black/50
/Body  size 900 620
  Image Sprite=Adventure/Images/Notebook/Note
  /Tape  anchor top  at 0 0  size 210 62  turn -2
    Image Sprite=Adventure/Images/Notebook/TapeTeal TakesTouches=no
  /Heading = Adventure/Prefabs/MainMenu/Heading  anchor top  at 0 -96
    UITextControl textID=MENU_SUMMARY_TITLE
  /Summary_Text  at 0 -46  size 760 360
    Text Font=Fonts/Body Size=48 SmallestSize=28 Color=ink LineSpacing=1.25 TakesTouches=no
  /Close_Button  anchor top-right  at -10 -10  size 96 96
    Image Sprite=Common/Images/Close
    Button
    PressMotion
