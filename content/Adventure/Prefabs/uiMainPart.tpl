// What surrounds the place: the next stage and the next mission, the notebook and what else can be opened, and whoever speaks from elsewhere.
fill
Canvas Grows=1.5
UIAdventureMainPart
/PuzzleMove_Button  anchor bottom-right  at -226 104  size 396 160
  UIPuzzleMoveController
  UIIDComponent ID=1 HighLightAnimator=. HighLightTriggerName=Highlighting
  TutorialMaskSettingForRectComponent
  Animator Asset=Adventure/Prefabs/Hud/FromAbove
  CanvasGroup
  Image Sprite=Common/Images/ButtonAmber
  SpriteVariationControl Sprites=[Common/Images/ButtonAmber Common/Images/ButtonTeal]
  Button
  PressMotion
  ButtonTapSeComponent
  /Number  at 0 26  size 340 76
    Text Font=Fonts/Title Size=56 SmallestSize=28 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
  /Gain  at 0 -32  size 200 50
    /Idea  at -34 0  size 54 54
      Image Sprite=Common/Images/Icon/Idea TakesTouches=no
    /Tulip  at -52 2  size 54 54  inactive
      Image Sprite=Common/Images/Icon/Flower TakesTouches=no
    /Words  at 24 0  size 110 50
      Text Font=Fonts/Title Size=38 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
  /Pepper  anchor bottom-left  at 50 50  size 70 70  turn -12  inactive
    Image Sprite=Puzzle/Images/UI/Pepper TakesTouches=no
    /Second  at 42 9  size 70 70  turn 12  inactive
      Image Sprite=Puzzle/Images/UI/Pepper TakesTouches=no
  /PancakeBadge  anchor top-right  at -20 -6  size 96 96  turn 10  inactive
    Image Sprite=Common/Images/Icon/Pancake TakesTouches=no
/Mission_Button  anchor bottom-right  at -678 104  size 480 160
  UIMissionOpenController
  UIIDComponent ID=2 HighLightAnimator=. HighLightTriggerName=Highlighting
  TutorialMaskSettingForRectComponent
  Animator Asset=Adventure/Prefabs/Hud/FromAbove
  CanvasGroup
  Image Sprite=Common/Images/ButtonCream
  SpriteVariationControl Sprites=[Common/Images/ButtonCream Common/Images/ButtonAmber]
  Button
  PressMotion
  ButtonTapSeComponent
  /Face  anchor left  at 78 14  size 152 152  inactive
    Image TakesTouches=no
  // What a tap does; below it the mission's name.
  /Call  at 66 48  size 300 44
    Text Font=Fonts/Title Size=38 SmallestSize=24 Color=plum-dark Breaks=no TakesTouches=no
    UITextControl textID=HUD_MISSION_NEXT
  /Title  at 66 8  size 300 40
    Text Font=Fonts/Body Size=32 SmallestSize=22 Color=ink Breaks=no TakesTouches=no
  /Idea  at 10 -38  size 50 50
    Image Sprite=Common/Images/Icon/Idea TakesTouches=no
  /Ideas  at 100 -38  size 130 50
    Text Font=Fonts/Title Size=40 SmallestSize=24 Color=ink Align=Left Breaks=no TakesTouches=no
/NextCasefile_Button  anchor bottom-right  at -678 104  size 480 150
  UINextCasefileMoveController
  Animator Asset=Adventure/Prefabs/Hud/FromAbove
  CanvasGroup
  Image Sprite=Common/Images/ButtonAmber
  Button
  PressMotion
  ButtonTapSeComponent
  /Icon  anchor left  at 76 8  size 110 110
    Image Sprite=Common/Images/Icon/Casefile TakesTouches=no
  /Words  at 50 6  size 320 100
    Text Font=Fonts/Title Size=44 SmallestSize=26 Style=Look/Outlined Color=paper TakesTouches=no
    UITextControl textID=HUD_NEXT_CASE
/MainMenu_Button = Adventure/Prefabs/Hud/Round  anchor bottom-left  at 106 100  size 156 156
  UIMainMenuOpenController
  UIIDComponent ID=3 HighLightAnimator=. HighLightTriggerName=Highlighting
  TutorialStartTriggerTapUI ScenarioID=SI_TUTORIAL_0012 IsUsedBefore=yes
  TutorialMaskSettingComponent maskProperties=[{maskSpriteID=TMS_0001 localScale=146,146,1}]
  Image Sprite=Common/Images/RoundAmber
  @Icon  size 104 104
    Image Sprite=Common/Images/Icon/Notebook
    /News  size 120 104  inactive
      Animator Asset=Adventure/Prefabs/Hud/News
      Image Sprite=Common/Images/Icon/NotebookOpen TakesTouches=no
  @Label
    UITextControl textID=HUD_NOTEBOOK
/SubMission_Button = Adventure/Prefabs/Hud/Round  anchor bottom-left  at 260 84
  UISubMissionOpenController
  UIIDComponent ID=4 HighLightAnimator=. HighLightTriggerName=Highlighting
  TutorialStartTriggerTapUI ScenarioID=SI_TUTORIAL_0013
  TutorialMaskSettingComponent maskProperties=[{maskSpriteID=TMS_0001 localScale=110,110,1}]
  @Icon
    Image Sprite=Common/Images/Icon/SideMission
  @Label
    UITextControl textID=SUBMISSION_TITLE
  @Badge
    Image Sprite=Common/Images/Badge
    /Count  fill 4  at 0 2
      Text Font=Fonts/Title Size=30 SmallestSize=20 Color=paper Breaks=no TakesTouches=no
/Corner  anchor top-right  pivot top-right  at -20 -14  size 400 124
  Row Gap=14 Lean=1,0.5
  /LoginBonus_Button = Adventure/Prefabs/Hud/Round
    UILoginBonusOpenController
    UIIDComponent ID=5 HighLightAnimator=. HighLightTriggerName=Highlighting
    TutorialMaskSettingComponent maskProperties=[{maskSpriteID=TMS_0001 localScale=110,110,1}]
    @Icon
      Image Sprite=Common/Images/Icon/Wheel
    @Label
      UITextControl textID=HUD_WHEEL
    @Badge active
  /CounterStop_Button = Adventure/Prefabs/Hud/Round
    UIPuzzleCounterStopOpenController
    @Icon
      Image Sprite=Common/Images/Icon/Trophy
    @Label
      UITextControl textID=HUD_CHALLENGE
  /News_Button = Adventure/Prefabs/Hud/Round
    UINewsOpenController
    @Icon
      Image Sprite=Common/Images/Icon/News
    @Label
      UITextControl textID=NEWS_TITLE
// What waits for the player, below one another.
/Waiting  anchor top-right  pivot top-right  at -20 -164  size 130 300
  Row Stands Gap=24 Lean=1,1
  /Present_Button = Adventure/Prefabs/Hud/Round
    UIPresentBoxButton
    UIIDComponent ID=6 HighLightAnimator=. HighLightTriggerName=Highlighting
    TutorialMaskSettingComponent maskProperties=[{maskSpriteID=TMS_0001 localScale=110,110,1}]
    @Icon
      Image Sprite=Common/Images/Icon/Gift
    @Label
      UITextControl textID=HUD_PRESENTS
    @Badge  size 56 56
      Image Sprite=Common/Images/Badge
      /Count  fill 4  at 0 2
        Text Font=Fonts/Title Size=30 SmallestSize=20 Color=paper Breaks=no TakesTouches=no
  /Bank  size 130 170
    UIBankEventButton
    Animator Asset=Adventure/Prefabs/Hud/FromAbove
    CanvasGroup
    /Bank_Button  fill
      Image Color=white/0
      Button
      ButtonTapSeComponent
      PressMotion
      /Jar = Resident/Event/BankEvent/Jar  at 0 16  scale 0.257
      /Savings  anchor bottom  at 0 20  size 150 48
        Text Font=Fonts/Title Size=38 SmallestSize=26 Style=Look/Outlined Color=gold Breaks=no TakesTouches=no
  /Campaign_Button  size 118 122
    UICampaignShopButton
    Animator Asset=Adventure/Prefabs/Hud/FromAbove
    CanvasGroup
    /Shown  fill  inactive
      Image Sprite=Common/Images/RoundPlum
      Button
      PressMotion
      ButtonTapSeComponent
      /Icon  at 0 10  size 84 84
        Image Sprite=Common/Images/Icon/Shop TakesTouches=no
      /Time  anchor bottom  at 0 2  size 170 40
        Text Font=Fonts/Title Size=30 SmallestSize=20 Style=Look/Outlined Color=gold Breaks=no TakesTouches=no
// Below the counters, where it covers neither people nor buttons. It grows and shrinks with its words.
/PopUpWindow  anchor top-left  at 34 -226  size 0 0
  PopUpWindow
  /PopUp_Window  pivot left  size 780 150  inactive
    Animator Asset=Adventure/Prefabs/Hud/PopUpWindow
    CanvasGroup
    Image Sprite=Common/Images/Speech
    /Face  anchor left  at 84 14  size 176 176
      Image TakesTouches=no
    /SentenceText  anchor 0..1 0..1  at 73 4  size -214 -50
      Text Font=Fonts/Body Size=36 SmallestSize=24 Color=ink TakesTouches=no
