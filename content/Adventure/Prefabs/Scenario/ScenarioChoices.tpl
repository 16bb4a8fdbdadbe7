// A question with answers in words.
base Adventure/Prefabs/Scenario/Question
UIScenarioChoice
@Question/Answers
  Row Stands Gap=30 Fits=y
  /Answer1 = Adventure/Prefabs/Scenario/Answer
  /Answer2 = Adventure/Prefabs/Scenario/Answer
  /Answer3 = Adventure/Prefabs/Scenario/Answer
