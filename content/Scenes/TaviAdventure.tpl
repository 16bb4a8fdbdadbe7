/"Main Camera"
  Camera Background=teal-deep
/Place
  SpriteRenderer Sprite=BackGround/BG_0001
  CoverView
/Ground
  ScreenAnchor ankerType=Bottom
  /Lily = Character/Parts/Lily  at -4.6 -0.2  scale 0.92
    SortingGroup Order=1
    @Figure/Look
      SpriteRenderer Sprite=Character/Images/LilyLookNeutral
    @Figure/Mouth
      SpriteRenderer Sprite=Character/Images/MouthSmile
/Screen  size 1920 1080
  Canvas SortingLayer=UI_0
  /Title  at 120 250
    Image Sprite=BuildIn/Title/Images/Logo TakesTouches=no
  /Button_Play = Common/Button  at 120 -170  size 520 170
    StageGate Number=@Screen/Button_Play/Label
    Button Clicked=.:Open
    @Label
      Text Words=Play Size=64
