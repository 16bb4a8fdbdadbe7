// A chest, and what it holds. It stands open here; the animator tells how it comes to that.
fill
Canvas Grows=1.5
UIScenarioResult
Animator Asset=Adventure/Prefabs/Popup/Result/ResultObjects
SeComponent AudioClip=[Sound/SE/SE_A_C006_N003_V001 Sound/SE/SE_A_C006_N005_V001 Sound/SE/SE_A_C010_N002_V001]
/Shade  fill -60
  CanvasGroup
  /Dark  fill
    Image Color=teal-deep/62
/Rays  at 0 -150  size 900 900
  Image Sprite=Common/Images/Rays Color=amber/60 Glows TakesTouches=no
// They come up behind the chest.
/Cheer  fill  inactive
  CheeringFriends Middle=240,470
  CanvasGroup
  /Left  anchor bottom  pivot bottom-right  size 770 560
    Image TakesTouches=no
  /Right  anchor bottom  pivot bottom-left  size 770 560
    Image TakesTouches=no
/Box  at 0 -190
  /Chest  size 380 340  pivot bottom  at 0 -150
    /Open  fill
      Image Sprite=Common/Images/Reward/ChestOpen KeepsShape TakesTouches=no
      SpriteVariationControl Sprites=[Common/Images/Reward/ChestOpen Common/Images/Reward/BoxOpen]
    /Shut  fill  inactive
      Image Sprite=Common/Images/Reward/ChestClosed KeepsShape TakesTouches=no
      SpriteVariationControl Sprites=[Common/Images/Reward/ChestClosed Common/Images/Reward/BoxClosed]
  /Sparks  at 0 60  scale 100
    SortingGroup SortingLayer=FrontUI_0
    ParticleSystem Sprite=Puzzle/Images/Effect/Spark Burst=24 Duration=0.05 Life=0.4,0.9 Speed=3,9 Size=0.2,0.6 Drag=3 Colors=[gold paper amber-light] Glows PlaysOnActivation=no
// It falls behind the friends: nothing covers their faces.
/Confetti = Adventure/Prefabs/Popup/Result/Confetti  at 0 -600  scale 100  inactive
  SortingGroup SortingLayer="" Order=200
/Title  at 0 350  size 760 124
  CanvasGroup
  Image Sprite=Common/Images/Ribbon TakesTouches=no
  /Title_Text  fill 20  at 0 4
    Text Font=Fonts/Title Size=62 SmallestSize=32 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
  /Case  at 0 -92  size 900 70
    Text Words="" Font=Fonts/Title Size=50 SmallestSize=30 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
/Rewards = Adventure/Prefabs/Popup/Result/RewardRow  at 0 130
  CanvasGroup
/Hint  at 0 -440  size 900 60
  Text Font=Fonts/Title Size=40 Style=Look/Outlined Color=paper TakesTouches=no
  UITextControl textID=RESULT_HINT
