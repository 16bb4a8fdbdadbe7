/"Main Camera"
  Camera Background=teal-deep
/Place  layer 13
  SpriteRenderer Sprite=BackGround/BG_0001
  CoverView
  Whereabouts Places=[0001 0007 0005 0002 0006 0004 0003]
// Shows layer 13, the place, out of focus behind Lily.
/Distance
  SpriteRenderer
  BGScript
/Ground
  ScreenAnchor ankerType=Bottom
  /Lily = Character/Parts/Lily  at -6.7 -0.2  scale 0.92
    SortingGroup Order=2
    @Figure/Look
      SpriteRenderer Sprite=Character/Images/LilyLookNeutral
    @Figure/Mouth
      SpriteRenderer Sprite=Character/Images/MouthSmile
/Petals = BuildIn/Title/Prefabs/BG/Petals
/Screen  size 1920 1080
  Canvas SortingLayer=UI_0 Grows=1.5
  PlayerStatus
  /Title  at 210 170  scale 0.9
    Image Sprite=BuildIn/Title/Images/Logo TakesTouches=no
  /Button_Play = Common/Button  at 210 -210  size 520 170
    Animator Asset=BuildIn/Title/Prefabs/UI/Start
    StageGate
    Button Clicked=.:Open
    @Label
      Text Words=Play Size=64
  /Lives  anchor top-right  at -520 -76  size 300 92
    Image Sprite=Common/Images/PanelDark TakesTouches=no
    /Heart  at -104 2  size 84 84
      Image Sprite=Puzzle/Images/UI/Heart TakesTouches=no
      /Count  size 60 60
        Text Font=Fonts/Title Size=40 Style=Look/Outlined Color=paper TakesTouches=no
    /Next  at 40 2  size 180 60
      Text Font=Fonts/Title Size=40 SmallestSize=24 Style=Look/OutlinedTeal Color=paper Breaks=no TakesTouches=no
  /Coins  anchor top-right  at -190 -76  size 300 92
    Image Sprite=Common/Images/PanelDark TakesTouches=no
    /Coin  at -104 2  size 76 76
      Image Sprite=Puzzle/Images/UI/Coin TakesTouches=no
    /Count  at 40 2  size 180 60
      Text Font=Fonts/Title Size=40 SmallestSize=24 Style=Look/OutlinedTeal Color=gold Breaks=no TakesTouches=no
