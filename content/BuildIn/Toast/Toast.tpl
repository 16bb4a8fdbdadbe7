// A few words at the top, for a moment.
size 1920 1080
Canvas IsOverlay Order=95
Toast Words=@Base/Words animator=@Base
/Base  anchor top  at 0 -90  size 1100 110
  Animator Asset=BuildIn/Toast/Toast IsUnscaled
  CanvasGroup TakesTouches=no
  Image Sprite=Common/Images/PanelDark TakesTouches=no
  /Bell  anchor left  at 70 0  size 64 64
    Image Sprite=Common/Images/Icon/Bell TakesTouches=no
  /Words  at 40 0  size 940 90
    Text Font=Fonts/Body Size=32 SmallestSize=20 Color=paper TakesTouches=no
