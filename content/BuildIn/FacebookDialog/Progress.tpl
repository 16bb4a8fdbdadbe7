// One of two progresses to choose from, with the stage that it has reached.
base Common/Button
size 430 250
@Label  at 0 46  size -40 -150
  Text Size=42
/Stage  at 0 -50  size 380 70
  Text Font=Fonts/Title Size=54 SmallestSize=30 Style=Look/Outlined Color=paper TakesTouches=no
