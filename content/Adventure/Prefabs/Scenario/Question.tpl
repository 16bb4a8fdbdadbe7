// A question, and whoever waits for it. What there is to choose from comes with each kind.
fill
Animator Asset=Adventure/Prefabs/Scenario/ScenarioChoices
CanvasGroup
/Shade  fill -900
  Image Color=teal-deep/50
/Asks  at -560 0
  /Character  at 0 -640  scale 88
// So low that one sees who waits; whatever there is to choose from, the question stands above it.
/Question  anchor bottom  pivot bottom  at 260 100  size 1020 920
  Row Stands Gap=16 Lean=0.5,0
  /Title  size 1020 150
    Text Font=Fonts/Title Size=62 SmallestSize=40 Style=Look/Outlined Color=paper LineSpacing=1.1 TakesTouches=no
  /Answers  size 1020 560
