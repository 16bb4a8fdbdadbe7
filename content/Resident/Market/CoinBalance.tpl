// The player's coins in a window. New ones tumble over it.
size 250 76
CoinBalance
SeComponent AudioClip=[Sound/SE/SE_A_C008_N001_V001]
Image Sprite=Common/Images/PanelDark TakesTouches=no
/Icon  at -92 2  size 70 70
  Image Sprite=Common/Images/Icon/Coin TakesTouches=no
/Count  at 32 0  size 156 56
  Text Font=Fonts/Title Size=40 SmallestSize=24 Style=Look/OutlinedTeal Color=paper Breaks=no TakesTouches=no
/Tumble  at 430 80  scale 100
  ParticleSystem Sprite=Common/Images/Icon/Coin SortingLayer=FrontUI_3 PlaysOnActivation=no Rate=60 Duration=0.7 Area=9,0.5 Life=1.1,1.6 Speed=0,2 Spread=50 Gravity=9 Size=0.4,0.8 Tumbles Spin=-240,240 Grows=[0:1 1:1] Fades=[0:1 0.85:1 1:0]
