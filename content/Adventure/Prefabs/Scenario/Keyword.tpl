// One line of the memo.
size 400 138
Animator Asset=Adventure/Prefabs/Scenario/Keyword
/Text  at 4 4  size 376 128
  Text Font=Fonts/Title Size=46 SmallestSize=30 Color=ink LineSpacing=1.05 MostLines=2 TakesTouches=no
  AdventureScenarioWriter addSpeed=0.05
/Line  at -190 -66  size 380 6  pivot left
  Image Color=amber TakesTouches=no
