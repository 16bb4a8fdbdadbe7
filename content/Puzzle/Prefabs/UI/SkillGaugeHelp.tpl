// Shown while a stage loads: how one of the special pieces is made, and what it does.
size 1920 1080
Canvas IsOverlay Order=10 Grows=1.5
SkillGaugeHelp
/Base  at 0 118  size 1000 560
  Image Sprite=Common/Images/Panel
  /Image_Help01  at 31 50  size 800 300
    /Piece1  at -358 0  size 80 80
      Image Sprite=Puzzle/Images/Piece/Green TakesTouches=no
    /Piece2  at -274 0  size 80 80
      Image Sprite=Puzzle/Images/Piece/Green TakesTouches=no
    /Piece3  at -190 0  size 80 80
      Image Sprite=Puzzle/Images/Piece/Green TakesTouches=no
    /Piece4  at -106 0  size 80 80
      Image Sprite=Puzzle/Images/Piece/Green TakesTouches=no
    /Piece5  at -22 0  size 80 80
      Image Sprite=Puzzle/Images/Piece/Green TakesTouches=no
    /Arrow  at 82 0  size 88 88
      Image Sprite=Common/Images/ArrowRight TakesTouches=no
    /Made  at 240 0  size 190 190
      Image Sprite=Puzzle/Images/Piece/RainbowStar TakesTouches=no
  /Image_Help02  at 30 50  size 800 300
    /Piece1  at -346 0  size 100 100
      Image Sprite=Puzzle/Images/Piece/Yellow TakesTouches=no
    /Piece2  at -242 0  size 100 100
      Image Sprite=Puzzle/Images/Piece/Yellow TakesTouches=no
    /Piece3  at -138 0  size 100 100
      Image Sprite=Puzzle/Images/Piece/Yellow TakesTouches=no
    /Piece4  at -34 0  size 100 100
      Image Sprite=Puzzle/Images/Piece/Yellow TakesTouches=no
    /Arrow  at 82 0  size 88 88
      Image Sprite=Common/Images/ArrowRight TakesTouches=no
    /Made  at 240 0  size 190 190
      Image Sprite=Puzzle/Images/Piece/Cracker TakesTouches=no
  /Image_Help03  at 0 50  size 800 300
    /Piece1  at -294 104  size 100 100
      Image Sprite=Puzzle/Images/Piece/Red TakesTouches=no
    /Piece2  at -190 104  size 100 100
      Image Sprite=Puzzle/Images/Piece/Red TakesTouches=no
    /Piece3  at -86 104  size 100 100
      Image Sprite=Puzzle/Images/Piece/Red TakesTouches=no
    /Piece4  at -190 0  size 100 100
      Image Sprite=Puzzle/Images/Piece/Red TakesTouches=no
    /Piece5  at -190 -104  size 100 100
      Image Sprite=Puzzle/Images/Piece/Red TakesTouches=no
    /Arrow  at 82 0  size 88 88
      Image Sprite=Common/Images/ArrowRight TakesTouches=no
    /Made  at 240 0  size 190 190
      Image Sprite=Puzzle/Images/Piece/Bomb TakesTouches=no
  /Image_Help04  at 30 50  size 800 300
    /Piece1  at -346 104  size 100 100
      Image Sprite=Puzzle/Images/Piece/Purple TakesTouches=no
    /Piece2  at -242 104  size 100 100
      Image Sprite=Puzzle/Images/Piece/Purple TakesTouches=no
    /Piece3  at -138 104  size 100 100
      Image Sprite=Puzzle/Images/Piece/Purple TakesTouches=no
    /Piece4  at -34 104  size 100 100
      Image Sprite=Puzzle/Images/Piece/Purple TakesTouches=no
    /Piece5  at -242 0  size 100 100
      Image Sprite=Puzzle/Images/Piece/Purple TakesTouches=no
    /Piece6  at -242 -104  size 100 100
      Image Sprite=Puzzle/Images/Piece/Purple TakesTouches=no
    /Arrow  at 82 0  size 88 88
      Image Sprite=Common/Images/ArrowRight TakesTouches=no
    /Made  at 240 0  size 190 190
      Image Sprite=Puzzle/Images/Piece/Dynamite TakesTouches=no
  /Image_Help05  at 31 50  size 800 300
    /Piece1  at -358 84  size 80 80
      Image Sprite=Puzzle/Images/Piece/Blue TakesTouches=no
    /Piece2  at -274 84  size 80 80
      Image Sprite=Puzzle/Images/Piece/Blue TakesTouches=no
    /Piece3  at -190 84  size 80 80
      Image Sprite=Puzzle/Images/Piece/Blue TakesTouches=no
    /Piece4  at -106 84  size 80 80
      Image Sprite=Puzzle/Images/Piece/Blue TakesTouches=no
    /Piece5  at -22 84  size 80 80
      Image Sprite=Puzzle/Images/Piece/Blue TakesTouches=no
    /Piece6  at -190 0  size 80 80
      Image Sprite=Puzzle/Images/Piece/Blue TakesTouches=no
    /Piece7  at -190 -84  size 80 80
      Image Sprite=Puzzle/Images/Piece/Blue TakesTouches=no
    /Arrow  at 82 0  size 88 88
      Image Sprite=Common/Images/ArrowRight TakesTouches=no
    /Made  at 240 0  size 190 190
      Image Sprite=Puzzle/Images/Piece/Barrel TakesTouches=no
  /Text_Exp  at 0 -170  size 940 130
    Text Font=Fonts/Body Size=48 SmallestSize=24 Color=ink TakesTouches=no
    FontAsset
    UITextControl
