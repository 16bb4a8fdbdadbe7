// A question, and whoever waits for the answer.
fill
UIScenarioChoice
Animator Asset=Adventure/Prefabs/Scenario/ScenarioChoices
CanvasGroup
/Shade  fill -60
  Image Color=teal-deep/62
/Asks  at -560 0
  /Character  at 0 -640  scale 88
/Question  at 260 0
  /Title  at 0 330  size 1020 150
    Text Font=Fonts/Title Size=62 SmallestSize=40 Style=Look/Outlined Color=paper LineSpacing=1.1 TakesTouches=no
  /Answers  at 0 -20  size 1020 560
    Row Stands Gap=34
    /Answer1 = Adventure/Prefabs/Scenario/Answer
    /Answer2 = Adventure/Prefabs/Scenario/Answer
    /Answer3 = Adventure/Prefabs/Scenario/Answer
