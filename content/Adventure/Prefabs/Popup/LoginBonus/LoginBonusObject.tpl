// The daily wheel, with whoever stands beside it. The great prize is the first one.
fill
Canvas Grows=1.5
UILoginBonusController
PrizeWheel
SeComponent AudioClip=[Sound/SE/SE_A_C032_N001_V001 Sound/SE/SE_A_C010_N002_V001 Sound/SE/SE_A_C022_N002_V009]
Animator Asset=Adventure/Prefabs/Popup/LoginBonus/LoginBonusObject
/Shade  fill -60
  CanvasGroup
  Image Sprite=Adventure/Images/LoginBonus/Stall Covers
/Stand  at 150 -20  scale 1.12
  CanvasGroup
  /Wheel  size 600 600
    Image Sprite=Adventure/Images/LoginBonus/Wheel TakesTouches=no
    /Flash  size 600 600
      CanvasGroup Alpha=0
      Image Sprite=Adventure/Images/LoginBonus/WheelSlice TakesTouches=no
    /Slots
      /Slot1 = Adventure/Prefabs/Popup/Result/RewardItem  at 0 182  turn 0  scale 0.62
        @Amount  scale 1.35
      /Slot2 = Adventure/Prefabs/Popup/Result/RewardItem  at 129 129  turn -45  scale 0.62
        @Amount  scale 1.35
      /Slot3 = Adventure/Prefabs/Popup/Result/RewardItem  at 182 0  turn -90  scale 0.62
        @Amount  scale 1.35
      /Slot4 = Adventure/Prefabs/Popup/Result/RewardItem  at 129 -129  turn -135  scale 0.62
        @Amount  scale 1.35
      /Slot5 = Adventure/Prefabs/Popup/Result/RewardItem  at 0 -182  turn -180  scale 0.62
        @Amount  scale 1.35
      /Slot6 = Adventure/Prefabs/Popup/Result/RewardItem  at -129 -129  turn -225  scale 0.62
        @Amount  scale 1.35
      /Slot7 = Adventure/Prefabs/Popup/Result/RewardItem  at -182 -0  turn -270  scale 0.62
        @Amount  scale 1.35
      /Slot8 = Adventure/Prefabs/Popup/Result/RewardItem  at -129 129  turn -315  scale 0.62
        @Amount  scale 1.35
  /Hub  size 150 156
    Image Sprite=Adventure/Images/LoginBonus/WheelHub TakesTouches=no
  /Pin  at 0 300  size 90 118
    Image Sprite=Adventure/Images/LoginBonus/WheelPin TakesTouches=no
/People  fill
  WheelGuest
  /Left  anchor left  scale 62
  /Right  anchor right  scale 62
  /Top  anchor top  scale 62
  /Buttom  anchor bottom  scale 62
  /LeftTop  anchor top-left  scale 62
  /RightTop  anchor top-right  scale 62
  /LeftButtom  anchor bottom-left  scale 62
    SortingGroup SortingLayer=UI_1
  /RightButtom  anchor bottom-right  scale 62
  /Center  scale 62
/Prize  at 150 0  size 1000 620
  CanvasGroup
  /Rays  size 1000 1000
    Image Sprite=Common/Images/Rays Color=amber/40 Glows TakesTouches=no
  /Words  at 0 285  size 900 100
    Text Font=Fonts/Title Size=84 SmallestSize=48 Style=Look/Sweet Color=#fff0c0 Breaks=no TakesTouches=no
    UITextControl textID=WHEEL_WON
  /Rewards = Adventure/Prefabs/Popup/Result/RewardRow  at 0 20
    Row Gap=2
/Title  anchor top  at 0 -96  size 640 112
  CanvasGroup
  Image Sprite=Common/Images/Ribbon TakesTouches=no
  /Words  fill 18  at 0 4
    Text Font=Fonts/Title Size=56 SmallestSize=32 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
    UITextControl textID=WHEEL_TITLE
/Confetti = Adventure/Prefabs/Popup/Result/Confetti  at 150 -600  scale 100
/Stop_Button = Common/Button  anchor bottom  at 150 100
  @Label
    UITextControl textID=WHEEL_STOP
/Get_Button = Common/Button  anchor bottom  at 150 100
  @Label
    UITextControl textID=UT0074
