/"Main Camera"
  Camera Background=teal-deep
/Place
  SpriteRenderer Sprite=BackGround/BG_0001
/Screen  size 1920 1080
  Canvas SortingLayer=UI_0
  /Title  at 0 250  size 1000 260
    Text Words="Tavi" Font=Fonts/Title Size=240 Style=Look/Outlined Color=gold Breaks=no TakesTouches=no
  /Lily  at -470 -110  size 560 560
    Image Sprite=Puzzle/Images/Character/Lily TakesTouches=no
  /Button_Play = Common/Button  at 60 -150  size 520 170
    StageGate Number=@Screen/Button_Play/Label
    Button Clicked=.:Open
    @Label
      Text Words=Play Size=64
