// One of the player's numbers.
size 280 84
Animator Asset=Adventure/Prefabs/Hud/FromAbove
CanvasGroup
Button
PressMotion
Image Sprite=Common/Images/PanelDark
/Icon  at -104 2  size 76 76
  Image TakesTouches=no
/Count  at 34 0  size 170 60
  Text Font=Fonts/Title Size=42 SmallestSize=24 Style=Look/OutlinedTeal Color=paper Breaks=no TakesTouches=no
