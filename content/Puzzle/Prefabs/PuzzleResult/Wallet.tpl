// The purse with the coins of the win; some fall out on its way.
ResultWallet Place=4.6,-8 End=4.6,-1.4 FlightTime=0.42 WaitTime=0.26 ReducedSize=0.25
Animator Asset=Puzzle/Prefabs/PuzzleResult/Wallet
/Purse
  /Picture
    SpriteRenderer Sprite=Puzzle/Images/UI/Purse Order=1
  /Plate  at 0 -1.5
    SpriteRenderer Sprite=Common/Images/Ribbon Stretched=3,1.05 Order=2
  /Coin  at -0.95 -1.46  scale 0.8
    SpriteRenderer Sprite=Puzzle/Images/UI/Coin Order=3
  /Number_Text  at 0.3 -1.46
    Text Font=Fonts/Title Size=64 Style=Look/Outlined Color=gold Order=4
/Coins
  ParticleSystem Sprite=Puzzle/Images/UI/Coin Rate=34 Loops StaysBehind PlaysOnActivation=no Life=0.25,0.38 Speed=0.6,2.2 Size=0.3,0.5 Area=0.8,0.6 Gravity=7 Tumbles Spin=-400,400
