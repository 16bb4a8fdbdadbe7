// The jar can be opened from today on.
fill
Canvas Grows=1.5
BankUnlockPerformController
Animator Asset=Resident/Event/BankEvent/BankUnlock
SeComponent AudioClip=[Sound/SE/SE_A_C033_N001_V001 Sound/SE/SE_A_C010_N002_V001]
/Shade  fill -400
  CanvasGroup
  Image Color=teal-deep/72
/Rays  at 0 -40  size 1400 1400
  Image Sprite=Common/Images/Rays Color=amber/60 Glows TakesTouches=no
/Jar = Resident/Event/BankEvent/Jar  at 0 -380  pivot bottom  scale 1.3
/Coins  at 0 110  scale 100
  SortingGroup SortingLayer=FrontUI_0
  ParticleSystem Sprite=Common/Images/Icon/Coin Burst=16 Duration=0.05 Life=0.9,1.3 Speed=7,9.5 Spread=80 Gravity=22 Size=0.5,0.9 Tumbles Spin=-220,220 PlaysOnActivation=no
/Title  at 0 372  size 860 124
  CanvasGroup
  Image Sprite=Common/Images/Ribbon TakesTouches=no
  /Words  fill 20  at 0 4
    Text Font=Fonts/Title Size=60 SmallestSize=34 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
    UITextControl textID=BANK_OPENS
/Hint  at 0 -468  size 900 60
  Text Font=Fonts/Title Size=44 Style=Look/Outlined Color=paper TakesTouches=no
  UITextControl textID=PANCAKE_ON
