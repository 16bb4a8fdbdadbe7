// The casefile's picture gets a new piece.
fill
Canvas Grows=1.5
PiecePerformanceCollector
SeComponent AudioClip=[Sound/SE/SE_A_C022_N005_V001 Sound/SE/SE_A_C022_N006_V001 Sound/SE/SE_A_C022_N002_V009]
Animator Asset=Adventure/Prefabs/Popup/AdventurePiece/PiecePerformanceCollector
/Shade  fill -60
  CanvasGroup
  Image Color=teal-deep/72
/Board  at 0 -40
  /Panel  size 1180 820
    Image Sprite=Common/Images/Panel TakesTouches=no
  /Title  at 0 420  size 700 112
    Image Sprite=Common/Images/Ribbon TakesTouches=no
    /Title_Text  fill 18  at 0 4
      Text Font=Fonts/Title Size=54 SmallestSize=30 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
  /Picture = Adventure/Prefabs/Popup/AdventurePiece/Picture  scale 100
  /Next  at 558 -380  inactive
    /Arrow  size 52 46
      Animator Asset=Adventure/Prefabs/Scenario/Next
      Image Sprite=Common/Images/Next TakesTouches=no
  /Stars  scale 100
    SortingGroup SortingLayer=FrontUI_0
    ParticleSystem Sprite=Puzzle/Images/Effect/Spark Burst=60 Duration=0.3 Area=9,6 Life=0.5,1.2 Speed=0.5,3 Size=0.2,0.7 Drag=2 Colors=[gold paper amber-light] Glows PlaysOnActivation=no
/Clues  at 0 -40  scale 100
  SortingGroup SortingLayer=UI_1 Order=2
  /Clue1  inactive
    SpriteRenderer
  /Clue2  inactive
    SpriteRenderer
  /Clue3  inactive
    SpriteRenderer
/Flying  at 0 -40  scale 100  inactive
  SortingGroup SortingLayer=UI_1 Order=3
  /Still
    SpriteRenderer Masking=InsideMasks
  /Form
    SpriteMask Cutoff=0.5
    SpriteRenderer Order=1 Color=white/35
/Sparks  at 0 -40  scale 100
  SortingGroup SortingLayer=FrontUI_0
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Burst=24 Duration=0.05 Life=0.4,0.8 Speed=3,8 Size=0.2,0.6 Drag=3 Colors=[gold paper amber-light] Glows PlaysOnActivation=no
/SkipButton = Common/Button  anchor bottom-right  at -150 80  size 220 84  inactive
  Image Sprite=Common/Images/ButtonTeal
  Button Clicked=@:Skip
  @Label
    Text Size=34
    UITextControl textID=BT9310
