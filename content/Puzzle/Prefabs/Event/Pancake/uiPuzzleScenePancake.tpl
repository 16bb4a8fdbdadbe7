// After a win on pancake days.
size 1920 1080
Canvas Grows=1.4
Animator Asset=Puzzle/Prefabs/Event/Pancake/uiPuzzleScenePancake
/Carlos  anchor bottom-left  at 340 -20
  /Slide
    /Picture  pivot bottom  size 620 857
      Animator Asset=Resident/Event/Idle
      Image Sprite=Resident/Event/PancakeEvent/Images/CarlosCook TakesTouches=no
/Table  at 160 -20  scale 1.25
  CanvasGroup
  /Pancakes = Resident/Event/PancakeEvent/PancakeObject
/Prize  inactive
  Animator Asset=Puzzle/Prefabs/Event/Pancake/Prize
  SeComponent AudioClip=[Sound/SE/SE_A_C006_N005_V001]
  /Dark  fill -2000
    CanvasGroup
    Image Color=black/50 TakesTouches=no
  /Rays  at 0 60  size 1200 1200
    Image Sprite=Common/Images/Rays TakesTouches=no
  /Headline  at 0 350  size 1000 150
    Text Font=Fonts/Title Size=96 SmallestSize=60 Style=Look/Sweet Color=#fff0c0 Breaks=no TakesTouches=no
    UITextControl textID=PANCAKE_BOX
  /Box
    PancakeEventSmallBoxObject
    /Open  at 0 -120  size 300 300  inactive
      Image TakesTouches=no
    /Picture  at 0 -120  size 300 300
      Image TakesTouches=no
    /Lid  at 0 -20  size 330 216  inactive
      Image TakesTouches=no
    /Balloon  at 0 130  size 900 220
      /Rewards = Adventure/Prefabs/Popup/Result/RewardRow  scale 1
  /GoOn  at 0 -390  size 800 80
    Text Font=Fonts/Title Size=48 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
    UITextControl textID=PANCAKE_ON
