// A question with two pictures to choose from.
base Adventure/Prefabs/Scenario/Question
UIScenarioChoiceWithSprite
@Question  at 260 24
@Question/Answers
  Row Gap=50
  /Answer1 = Adventure/Prefabs/Scenario/AnswerPicture
    /Item1  at 0 50  size 400 400
      Image KeepsShape TakesTouches=no
  /Answer2 = Adventure/Prefabs/Scenario/AnswerPicture
    /Item2  at 0 50  size 400 400
      Image KeepsShape TakesTouches=no
