// Covers a change of scene: leaves close over the picture and open again.
size 1920 1080
Canvas IsOverlay Grows=1.5
Animator Asset=BuildIn/Loading/Loading IsUnscaled
AnimationEvent
/Left  anchor 0..0.5 0..1  size 60 80
  Image Color=teal-dark
/Right  anchor 0.5..1 0..1  size 60 80
  Image Color=teal-dark
/Rays  size 2800 2800
  Image Sprite=Common/Images/Rays Color=paper/0 TakesTouches=no
/Middle  size 260 260  scale 0
  Image Sprite=Common/Images/Detective TakesTouches=no
/Words  at 0 -190  size 900 80  scale 0
  Text Font=Fonts/Title Size=46 Style=Look/OutlinedTeal Color=cream TakesTouches=no
  UITextControl textID=BT9301
