/"Main Camera"
  Camera Background=teal-deep
/Adventure
  AdventureStage
  // Layer 13, the place, can be shown out of focus behind a window.
  /AdventureBackground  layer 13
    AdventureBackground
    /Sprite
      SpriteRenderer Order=-390
      CoverView
  /MainPart  inactive
  /ScenarioPart = Adventure/Prefabs/ScenarioPart  inactive
  /MapPart  inactive
  /AreaFadeObject = Adventure/Prefabs/AreaFadeObject
