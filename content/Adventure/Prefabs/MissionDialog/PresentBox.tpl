// A reward along the gauge, and above it what is inside.
size 92 80
MissionDialogPresentBoxController
Image Sprite=Common/Images/Reward/ChestClosed KeepsShape TakesTouches=no
/Rewards  pivot right  at 46 74  size 420 60
  RewardRow
  Row Gap=6 Lean=1,0.5
  /Reward = Adventure/Prefabs/Popup/Result/RewardItem  size 126 60  inactive
    @Icon  at -34 0  size 56 56
    @Amount  at 30 0  size 70 44
      Text Size=30 SmallestSize=26
