// Words below a film.
size 1600 160
Text Font=Fonts/Title Size=64 SmallestSize=36 Style=Look/OutlinedTeal Color=cream TakesTouches=no
