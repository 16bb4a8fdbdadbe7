// What a box of the challenge holds.
fill
PuzzleCounterStopPresentPerform
Animator Asset=Adventure/Prefabs/Popup/CounterStopPuzzle/CounterStopPuzzlePresent
SeComponent AudioClip=[Sound/SE/SE_A_C006_N005_V001]
/Shade  fill -900
  Image Color=teal-deep/62
/Rays  at 0 20  size 1500 1500
  Image Sprite=Common/Images/Rays Color=amber/60 Glows TakesTouches=no
/Panel  size 1240 380
  CanvasGroup
  Image Sprite=Common/Images/PanelDark TakesTouches=no
  /Header  at 0 190  size 620 110
    Image Sprite=Common/Images/Ribbon TakesTouches=no
    /Title  fill 16  at 0 4
      Text Font=Fonts/Title Size=56 SmallestSize=32 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
      UITextControl textID=CHALLENGE_PRIZE
  /Gift  at -140 -20  size 290 290  inactive
    Image Sprite=Common/Images/Reward/BoxOpen KeepsShape TakesTouches=no
  /Hint  at 0 -250  size 900 60
    Text Font=Fonts/Title Size=40 Style=Look/Outlined Color=paper TakesTouches=no
    UITextControl textID=RESULT_HINT
/Rewards = Adventure/Prefabs/Popup/Result/RewardRow  at 0 -10
  CanvasGroup
