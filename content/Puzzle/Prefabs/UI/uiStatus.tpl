// Hearts, coins and ideas, above the result.
size 1920 1080
Canvas Grows=1.25
/Base  size 1500 150  pivot top
  Image Sprite=Common/Images/PanelDark TakesTouches=no
  /Hearts  at -500 0  size 360 100
    /0  at -120 4  size 84 84
      Image Sprite=Puzzle/Images/UI/Heart Color=#8a8a9a TakesTouches=no
      /Count  size 60 60
        Text Words=0 Font=Fonts/Title Size=42 Style=Look/Outlined Color=paper TakesTouches=no
    /1  at -120 4  size 84 84
      Image Sprite=Puzzle/Images/UI/Heart TakesTouches=no
      /Count  size 60 60
        Text Words=1 Font=Fonts/Title Size=42 Style=Look/Outlined Color=paper TakesTouches=no
    /2  at -120 4  size 84 84
      Image Sprite=Puzzle/Images/UI/Heart TakesTouches=no
      /Count  size 60 60
        Text Words=2 Font=Fonts/Title Size=42 Style=Look/Outlined Color=paper TakesTouches=no
    /3  at -120 4  size 84 84
      Image Sprite=Puzzle/Images/UI/Heart TakesTouches=no
      /Count  size 60 60
        Text Words=3 Font=Fonts/Title Size=42 Style=Look/Outlined Color=paper TakesTouches=no
    /4  at -120 4  size 84 84
      Image Sprite=Puzzle/Images/UI/Heart TakesTouches=no
      /Count  size 60 60
        Text Words=4 Font=Fonts/Title Size=42 Style=Look/Outlined Color=paper TakesTouches=no
    /5  at -120 4  size 84 84
      Image Sprite=Puzzle/Images/UI/Heart TakesTouches=no
      /Count  size 60 60
        Text Words=5 Font=Fonts/Title Size=42 Style=Look/Outlined Color=paper TakesTouches=no
    /Infinite  at -120 4  size 84 84
      Image Sprite=Puzzle/Images/UI/HeartInfinite TakesTouches=no
    /Text_Heart  at 50 2  size 220 70
      Text Font=Fonts/Title Size=46 SmallestSize=26 Style=Look/OutlinedTeal Color=paper Align=Left Breaks=no TakesTouches=no
  /Coins  at 0 0  size 400 100
    Animator Asset=Puzzle/Prefabs/UI/Hop
    /Dest_Coin  at -130 4  size 84 84
      Image Sprite=Puzzle/Images/UI/Coin TakesTouches=no
    /Text_Coin  at 50 2  size 240 70
      Text Font=Fonts/Title Size=52 SmallestSize=26 Style=Look/OutlinedTeal Color=gold Align=Left Breaks=no TakesTouches=no
  /Ideas  at 480 0  size 320 100
    Animator Asset=Puzzle/Prefabs/UI/Hop
    /Dest_Sparkle  at -80 4  size 84 84
      Image Sprite=Puzzle/Images/UI/Idea TakesTouches=no
    /Text_Sparkle  at 60 2  size 160 70
      Text Font=Fonts/Title Size=52 SmallestSize=26 Style=Look/OutlinedTeal Color=paper Align=Left Breaks=no TakesTouches=no
