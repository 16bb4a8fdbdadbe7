// A box beside the pile; a tap shows what it holds.
size 104 104
PancakeEventSmallBoxObject
Image Color=white/0
Button
ButtonTapSeComponent
PressMotion
/Picture  size 104 104
  Image TakesTouches=no
/Number  anchor bottom-right  at -8 14  size 68 68
  Image Sprite=Common/Images/RoundAmber TakesTouches=no
  /Words  fill 2  at 0 2
    Text Font=Fonts/Title Size=46 SmallestSize=30 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
/Balloon  at -300 -26  size 460 236  inactive
  Image Sprite=Common/Images/PanelDark TakesTouches=no
  /Sentence  at 0 82  size 420 56
    Text Font=Fonts/Title Size=40 SmallestSize=24 Color=paper Breaks=no TakesTouches=no
  /Rewards = Adventure/Prefabs/Popup/Result/RewardRow  at 0 -20  scale 0.72
