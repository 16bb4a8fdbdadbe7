base Resident/Event/EventWindow
@Base
  /Button_Info  anchor top-left  at 70 -70  size 96 96
    Image Sprite=Common/Images/RoundTeal
    Button
    ButtonTapSeComponent
    PressMotion
    /Words  fill  at 0 4
      Text Words=? Font=Fonts/Title Size=64 Style=Look/Outlined Color=paper TakesTouches=no
  /Jar = Resident/Event/BankEvent/Jar  at -420 -400  pivot bottom  scale 1.12
    Animator Asset=Resident/Event/BankEvent/Jar
    SeComponent AudioClip=[Sound/SE/SE_A_C033_N001_V001 Sound/SE/SE_A_C033_N002_V001]
  /Face  at -120 226  size 170 170
    Image Sprite=Adventure/Textures/FaceIcon/FI_0003_0001 TakesTouches=no
  /Speech  at 290 226  size 640 180
    Image Sprite=Common/Images/Field TakesTouches=no
    /Sentence  fill 22
      Text Font=Fonts/Body Size=50 SmallestSize=38 Color=ink TakesTouches=no
  /Amount  at 210 74  size 600 110
    Row Gap=20
    /Coin  size 96 96
      Image Sprite=Common/Images/Icon/Coin TakesTouches=no
    /Savings  size 250 110
      Text Font=Fonts/Title Size=92 Style=Look/Outlined Color=gold Breaks=no TakesTouches=no
      TextFit Wide
  /Gauge  at 210 -22  size 720 56
    Image Sprite=Common/Images/GaugeFrame TakesTouches=no
    /Fill  anchor left  pivot left  at 8 2  size 0 38
      Image Sprite=Common/Images/GaugeFillAmber TakesTouches=no
    /Level_0 = Resident/Event/BankEvent/LevelMark
    /Level_1 = Resident/Event/BankEvent/LevelMark
    /Level_2 = Resident/Event/BankEvent/LevelMark
  /Hint  at 210 -166  size 800 110
    Text Font=Fonts/Body Size=48 SmallestSize=38 Color=ink TakesTouches=no
  /Closed  at 210 -290  size 800 100
    /Days  size 640 84
      Text Font=Fonts/Title Size=54 SmallestSize=40 Color=plum Breaks=no TakesTouches=no
    /Countdown = Resident/Event/Countdown  at 130 0
      /Until  at -336 0  size 300 84
        Text Font=Fonts/Title Size=50 SmallestSize=38 Color=plum Align=Right Breaks=no TakesTouches=no
        UITextControl textID=BANK_UNTIL
  /Button_Take = Common/Button  at 210 -300  size 560 146  inactive
    @Label
      Text Size=56
      UITextControl textID=BANK_TAKE
/Coins = Adventure/Prefabs/Popup/Result/RewardRow  at -420 150  scale 0.72  inactive
