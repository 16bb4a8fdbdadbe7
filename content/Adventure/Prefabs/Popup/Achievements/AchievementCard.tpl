// An achievement has been earned. Nothing has to be answered.
size 1920 1080
Canvas IsOverlay Order=94 Grows=1.5
AchievementCard
// Between the counters and the buttons, in high windows below what somebody says.
/Place  anchor top-right  at -655 112  size 0 0
  HighPlace At=-640,-200
  /Base  at 0 -180  size 730 140
    Animator Asset=Adventure/Prefabs/Popup/Achievements/AchievementCard IsUnscaled
    CanvasGroup TakesTouches=no
    SeComponent AudioClip=[Sound/SE/SE_A_C018_N001_V001]
    Image Sprite=Common/Images/PanelDark TakesTouches=no
    /Rays  anchor left  at 96 4  size 300 300
      Image Sprite=Common/Images/Rays Color=amber/60 Glows TakesTouches=no
    /Medal  anchor left  at 96 4  size 156 156
      Image TakesTouches=no
    /Label  at 84 32  size 520 48
      Text Font=Fonts/Title Size=36 SmallestSize=24 Color=amber-light Breaks=no TakesTouches=no
      UITextControl textID=ACHIEVEMENT_EARNED
    /Name  at 84 -20  size 520 70
      Text Font=Fonts/Title Size=54 SmallestSize=30 Style=Look/OutlinedTeal Color=paper Breaks=no TakesTouches=no
