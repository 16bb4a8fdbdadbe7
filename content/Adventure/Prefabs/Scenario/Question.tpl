// A question, and whoever waits for it. What there is to choose from comes with each kind.
fill
Animator Asset=Adventure/Prefabs/Scenario/ScenarioChoices
CanvasGroup
/Shade  fill -900
  Image Color=teal-deep/50
/Asks  at -560 0
  /Character  at 0 -640  scale 88
/Question  at 260 0
  /Title  at 0 330  size 1020 150
    Text Font=Fonts/Title Size=62 SmallestSize=40 Style=Look/Outlined Color=paper LineSpacing=1.1 TakesTouches=no
  /Answers  at 0 -20  size 1020 560
