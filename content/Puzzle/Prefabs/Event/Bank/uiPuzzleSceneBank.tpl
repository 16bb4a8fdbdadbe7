// After a win: coins drop into the savings jar.
size 1920 1080
Canvas
Animator Asset=Puzzle/Prefabs/Event/Bank/uiPuzzleSceneBank
AnimationEvent
/Rays  at 50 -60  size 1100 1100  scale 0
  Image Sprite=Common/Images/Rays TakesTouches=no
/Coin_0  at 20 700  size 110 110
  Image Sprite=Common/Images/Icon/Coin TakesTouches=no
/Coin_1  at 90 700  size 110 110
  Image Sprite=Common/Images/Icon/Coin TakesTouches=no
/Coin_2  at 50 700  size 110 110
  Image Sprite=Common/Images/Icon/Coin TakesTouches=no
/Jar = Resident/Event/BankEvent/Jar  at 50 -120  scale 0
/Balloon_GetCoin_Pivot  at 300 130  scale 0
  /Speech  at 130 70  size 330 150
    Image Sprite=Common/Images/Speech TakesTouches=no
    /Coin  at -90 4  size 90 90
      Image Sprite=Common/Images/Icon/Coin TakesTouches=no
    /Text_Number  at 48 4  size 170 100
      Text Font=Fonts/Title Size=70 SmallestSize=30 Color=ink Breaks=no TakesTouches=no
/Balloon_Total_Pivot  at 50 -390  scale 0
  /Plate  size 460 130
    Image Sprite=Common/Images/Ribbon TakesTouches=no
    /Text_Number  at 0 4  fill 16
      Text Font=Fonts/Title Size=84 SmallestSize=40 Style=Look/Outlined Color=gold Breaks=no TakesTouches=no
