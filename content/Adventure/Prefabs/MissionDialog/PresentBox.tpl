// A reward along the gauge, and above it what is inside: a chest at the end, a box on the way.
size 92 80
MissionDialogPresentBoxController
Image Sprite=Common/Images/Reward/ChestClosed KeepsShape TakesTouches=no
SpriteVariationControl Sprites=[Common/Images/Reward/ChestClosed Common/Images/Reward/BoxClosed]
/Tail  at 0 48  size 24 22
  Image Sprite=Common/Images/Pointer TakesTouches=no
/Rewards  at 0 86  size 126 68
  Image Sprite=Common/Images/Row TakesTouches=no
  RewardRow
  Row Gap=14 Padding=14,4,16,2 Fits=x
  /Reward = Adventure/Prefabs/Popup/Result/RewardItem  size 122 58  inactive
    Row Gap=4 Fits=x
    @Icon  size 54 54
    @Amount  size 68 44
      Text Size=35 Style=Look/Written Color=plum Align=Left
      TextFit Wide
    @Light
      LayoutIgnored
