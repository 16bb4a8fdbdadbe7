// A box and what it holds, for the window at the beginning.
size 264 300
PancakeEventSmallBoxObject
Image Sprite=Common/Images/Field TakesTouches=no
/Picture  at 0 72  size 124 124
  Image TakesTouches=no
/Number  at 62 28  size 66 66
  Image Sprite=Common/Images/RoundAmber TakesTouches=no
  /Words  fill 4  at 0 2
    Text Font=Fonts/Title Size=44 SmallestSize=24 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
/Balloon  at 0 -74  size 240 140
  /Rewards = Adventure/Prefabs/Popup/Result/RewardRow  scale 0.68
    Row Gap=-4
/Check  at 0 72  size 100 100  inactive
  Image Sprite=Puzzle/Images/UI/Check TakesTouches=no
