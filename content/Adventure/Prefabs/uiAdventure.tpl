// The adventure's screen, from back to front.
fill
UIAdventure
/uiMainPart = Adventure/Prefabs/uiMainPart
/uiScenarioPart = Adventure/Prefabs/uiScenarioPart
/FadeImage  fill  inactive
  Image Color=ink TakesTouches=no
  ImageFadeController
// Darkens the place for windows that need the counters.
/PlaceShade  fill -60  inactive
  Image Color=teal-deep TakesTouches=no
  ImageFadeController
/Counters  fill
  Canvas Grows=1.5 SortingLayer=UI_0 Order=1
  /UIAdventureLife = Adventure/Prefabs/Hud/Counter  anchor top-left  at 184 -62
    UIAdventureLife
    UIIDComponent ID=11 HighLightAnimator=. HighLightTriggerName=Highlighting
    TutorialMaskSettingForRectComponent
    @Icon
      Image Sprite=Common/Images/Icon/Heart
    @Count  at -112 4  size 70 60
      Text Size=44 Style=Look/Outlined
    /Infinity  at -112 4  size 60 60  inactive
      Text Words=∞ Font=Fonts/Title Size=48 Style=Look/Outlined Color=paper TakesTouches=no
    /Time  at 32 0  size 168 56
      Text Font=Fonts/Title Size=38 SmallestSize=22 Style=Look/OutlinedTeal Color=paper Breaks=no TakesTouches=no
  /UIAdventureCoin = Adventure/Prefabs/Hud/Counter  anchor top-left  at 484 -62
    UIAdventureCoin
    UIIDComponent ID=12 HighLightAnimator=. HighLightTriggerName=Highlighting
    TutorialMaskSettingForRectComponent
    @Icon
      Image Sprite=Common/Images/Icon/Coin
  /UIAdventureIdea = Adventure/Prefabs/Hud/Counter  anchor top-left  at 772 -62  size 230 70
    UIAdventureIdea
    UIIDComponent ID=13 HighLightAnimator=. HighLightTriggerName=Highlighting
    TutorialMaskSettingForRectComponent
    @Icon  at -96 4
      Image Sprite=Common/Images/Icon/Idea
    @Count  at 28 0  size 140 56
/UIInvestigationGaugeMove = Adventure/Prefabs/Hud/InvestigationBand  anchor top  at 0 -224
/uiPopup  fill
  UIAdventurePopup
/MapNotification = Adventure/Prefabs/Hud/MapNotification  anchor top  at 0 -190  inactive
