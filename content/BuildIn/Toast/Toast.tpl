// A few words near the top, for a moment, below what the player has.
size 1920 1080
Canvas IsOverlay Order=95 Grows=1.5
Toast
/Base  anchor top  at 0 -220  size 1040 150
  Animator Asset=BuildIn/Toast/Toast IsUnscaled
  CanvasGroup TakesTouches=no
  Image Sprite=Common/Images/Panel TakesTouches=no
  /Bell  anchor left  at 74 0  size 72 72
    Image Sprite=Common/Images/Icon/Bell TakesTouches=no
  /Words  at 44 0  size 860 110
    Text Font=Fonts/Body Size=38 SmallestSize=22 Color=ink TakesTouches=no
