// One of the player's numbers.
size 262 70
Animator Asset=Adventure/Prefabs/Hud/FromAbove
CanvasGroup
Button Tints=no
PressMotion
Image Sprite=Common/Images/PanelDark
/Icon  at -112 2  size 98 98
  Image TakesTouches=no
/Count  at 32 0  size 168 56
  Text Font=Fonts/Title Size=42 SmallestSize=24 Style=Look/OutlinedTeal Color=paper Breaks=no TakesTouches=no
