// The adventure's screen, from back to front.
fill
UIAdventure
/uiMainPart = Adventure/Prefabs/uiMainPart
/uiScenarioPart = Adventure/Prefabs/uiScenarioPart
/FadeImage  fill  inactive
  Image Color=ink TakesTouches=no
  ImageFadeController
/Counters  fill
  /UIAdventureLife = Adventure/Prefabs/Hud/Counter  anchor top-left  at 170 -64
    UIAdventureLife
    @Icon
      Image Sprite=Puzzle/Images/UI/Heart
    @Count  at -76 0  size 60 56
      Text Size=38
    /Infinity  at -76 0  size 50 50  inactive
      Text Words=∞ Font=Fonts/Title Size=44 Style=Look/Outlined Color=paper TakesTouches=no
    /Time  at 34 0  size 150 56
      Text Font=Fonts/Title Size=36 SmallestSize=22 Style=Look/OutlinedTeal Color=paper Breaks=no TakesTouches=no
  /UIAdventureCoin = Adventure/Prefabs/Hud/Counter  anchor top-left  at 470 -64
    UIAdventureCoin
    @Icon
      Image Sprite=Puzzle/Images/UI/Coin
  /UIAdventureIdea = Adventure/Prefabs/Hud/Counter  anchor top-left  at 770 -64
    UIAdventureIdea
    @Icon
      Image Sprite=Common/Images/Icon/Idea
/UIInvestigationGaugeMove = Adventure/Prefabs/Hud/InvestigationBand  anchor top  at 0 -150
/uiPopup  fill
  UIAdventurePopup
/MapNotification = Adventure/Prefabs/Hud/MapNotification  anchor top  at 0 -150  inactive
