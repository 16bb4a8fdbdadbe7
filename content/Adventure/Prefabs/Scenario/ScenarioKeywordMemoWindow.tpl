// A page of Lily's notebook beside the scene.
fill
KeywordMemoController
/Place  at 0 130
  /Root  size 480 560
    Animator Asset=Adventure/Prefabs/Scenario/ScenarioKeywordMemoWindow
    CanvasGroup
    Image Sprite=Adventure/Images/Memo/Page TakesTouches=no
    /Keywords  at 8 -22  size 400 440
      Row Stands Gap=6 Lean=0,1
      /Keyword1 = Adventure/Prefabs/Scenario/Keyword
      /Keyword2 = Adventure/Prefabs/Scenario/Keyword
      /Keyword3 = Adventure/Prefabs/Scenario/Keyword
