// Comes down over the board and tells what the stage asks for.
size 1920 1080
Canvas Grows=1.5
/Base  at 50 0  size 980 420
  GoalList
  Image Sprite=Common/Images/Panel TakesTouches=no
  SpriteVariationControl Sprites=[Common/Images/Panel Common/Images/PanelHard Common/Images/PanelVeryHard]
  /Behind  at -300 -14  size 336 340
    Image Sprite=Common/Images/Row Color=sky TakesTouches=no
  /Image_Bar0  anchor top  at 110 -8  size 520 96
    Image Sprite=Common/Images/ButtonTeal TakesTouches=no
    /Words  at 0 6  fill 14
      Text Font=Fonts/Title Size=46 Style=Look/OutlinedTeal Color=paper TakesTouches=no
      UITextControl textID=UT9212
  /Image_Bar1  anchor top  at 110 -8  size 560 96
    Image Sprite=Common/Images/RibbonHard TakesTouches=no
    /Pepper = Puzzle/Prefabs/UI/Pepper  anchor left  at 10 14
    /Words  at 0 6  fill 14
      Text Font=Fonts/Title Size=46 Style=Look/Outlined Color=paper TakesTouches=no
      UITextControl textID=UT9213
  /Image_Bar2  anchor top  at 110 -8  size 620 96
    Image Sprite=Common/Images/RibbonVeryHard TakesTouches=no
    /Pepper = Puzzle/Prefabs/UI/Pepper  anchor left  at 10 14
    /Pepper2 = Puzzle/Prefabs/UI/Pepper  anchor right  at -10 14
      Animator Asset=Puzzle/Prefabs/UI/PepperLate
    /Words  at 0 6  fill 14
      Text Font=Fonts/Title Size=44 Style=Look/Outlined Color=paper TakesTouches=no
      UITextControl textID=UT9214
  /Position_Single  at 110 -34  size 10 10
  /Goal_0  at 110 34  size 460 130
    GoalRow
    /Image_Target  at -116 0  size 140 140
      Image TakesTouches=no
      UITargetImage
    /Count  at 84 0  size 250 120
      Text Font=Fonts/Title Size=88 Color=teal-deep Align=Left TakesTouches=no
  /Goal_1  at 110 -104  size 460 130
    GoalRow
    /Image_Target  at -116 0  size 140 140
      Image TakesTouches=no
      UITargetImage
    /Count  at 84 0  size 250 120
      Text Font=Fonts/Title Size=88 Color=teal-deep Align=Left TakesTouches=no
  /Image_Char0  at -300 18  size 376 376
    Image Sprite=Puzzle/Images/Character/Lily TakesTouches=no
  /Image_Char1  at -300 18  size 376 376
    Image Sprite=Puzzle/Images/Character/Sasuke TakesTouches=no
  /Image_Char2  at -300 18  size 376 376
    Image Sprite=Puzzle/Images/Character/Jack TakesTouches=no
  /Image_Char3  at -300 18  size 376 376
    Image Sprite=Puzzle/Images/Character/Carlos TakesTouches=no
  /Image_Char4  at -300 18  size 376 376
    Image Sprite=Puzzle/Images/Character/Ormand TakesTouches=no
  // Only against the clock.
  /Clock  anchor bottom  at 110 -18  size 280 96
    Image Sprite=Common/Images/ButtonPlum TakesTouches=no
    /Sign  anchor left  at 66 6  size 84 84
      Image Sprite=Puzzle/Images/UI/Clock TakesTouches=no
    /Time  anchor right  at -104 6  size 160 80
      Text Font=Fonts/Title Size=60 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
