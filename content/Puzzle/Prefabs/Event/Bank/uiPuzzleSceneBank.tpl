// After a win, where the purse stood: as much again drops into the savings jar.
size 1920 1080
Canvas Grows=1.35
/Place  anchor bottom  at 470 400
  Animator Asset=Puzzle/Prefabs/Event/Bank/uiPuzzleSceneBank
  AnimationEvent
  /Coin_0  at -40 620  size 96 96  scale 0
    Image Sprite=Common/Images/Icon/Coin TakesTouches=no
  /Coin_1  at 40 620  size 96 96  scale 0
    Image Sprite=Common/Images/Icon/Coin TakesTouches=no
  /Coin_2  at 0 620  size 96 96  scale 0
    Image Sprite=Common/Images/Icon/Coin TakesTouches=no
  /Jar = Resident/Event/BankEvent/Jar  scale 0
  /Balloon_GetCoin_Pivot  at 0 -250  scale 0
    /Plate  size 330 112
      Image Sprite=Common/Images/Ribbon TakesTouches=no
      /Coin  at -96 2  size 78 78
        Image Sprite=Common/Images/Icon/Coin TakesTouches=no
      /Text_Number  at 34 4  size 190 90
        Text Font=Fonts/Title Size=64 SmallestSize=30 Style=Look/Outlined Color=gold Breaks=no TakesTouches=no
