// A question with answers in words.
base Adventure/Prefabs/Scenario/Question
UIScenarioChoice
// Low enough that one sees who waits.
@Question  at 260 -180
@Question/Answers
  Row Stands Gap=34
  /Answer1 = Adventure/Prefabs/Scenario/Answer
  /Answer2 = Adventure/Prefabs/Scenario/Answer
  /Answer3 = Adventure/Prefabs/Scenario/Answer
