base Resident/Event/EventWindow
@Base
  /Picture  at -450 -420  pivot bottom  size 580 801
    Animator Asset=Resident/Event/Idle
    Image Sprite=Resident/Event/PancakeEvent/Images/CarlosCook TakesTouches=no
    SpriteVariationControl Sprites=[Resident/Event/PancakeEvent/Images/CarlosCook]
  /Sentence  at 190 236  size 820 150
    Text Font=Fonts/Body Size=52 SmallestSize=40 Color=ink TakesTouches=no
  /Boxes  at 190 -10  size 830 310
    Row Gap=18
    /Box_0 = Resident/Event/PancakeEvent/PresentCard
    /Box_1 = Resident/Event/PancakeEvent/PresentCard
    /Box_2 = Resident/Event/PancakeEvent/PresentCard
  /Countdown = Resident/Event/Countdown  at -40 -300
  /Button_Play = Common/Button  at 380 -300  size 440 140
    @Label
      Text Size=56
      UITextControl textID=PANCAKE_PLAY
