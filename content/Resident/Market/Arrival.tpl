// What has just come springs up over everything, and flies off to the player.
size 1920 1080
Canvas SortingLayer=FrontUI_3 Grows=1.5
ItemArrival
SeComponent AudioClip=[Sound/SE/SE_A_C006_N003_V001] isEnablePlay
/Items  size 200 230
  Animator Asset=Resident/Market/Arrival
  CanvasGroup
  // Nobody buys what lies under it.
  Image Sprite=Common/Images/PanelDark
  Row Gap=24 Fits=x Padding=56,16,56,16
  /Slot = Resident/Market/ItemSlot  size 172 180  inactive
    @Icon  at 0 14  size 148 148
    @Count  at 0 -58  size 170 80
      Text Size=64
