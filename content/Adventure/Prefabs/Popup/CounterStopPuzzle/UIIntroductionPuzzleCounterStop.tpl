// After the last stage: the endless challenge.
size 1920 1080
Canvas Grows=1.5
UIIntroductionPuzzleCounterStop
/BackGround  fill -40
  Image Color=black/50
/Confetti = Adventure/Prefabs/Popup/Result/Confetti  anchor bottom  at 0 -60  scale 100
  @Petals
    ParticleSystem PlaysOnActivation=yes
  @Leaves
    ParticleSystem PlaysOnActivation=yes
  @Ribbons
    ParticleSystem PlaysOnActivation=yes
/Body  size 960 640
  // Before the confetti: there is something to read.
  Canvas OverridesSorting SortingLayer=FrontUI_0 Order=1
  Animator Asset=Common/Window
  WindowMotion
  CanvasGroup
  Image Sprite=Common/Images/Panel
  /Header  anchor top  at 0 -6  size 640 104
    Image Sprite=Common/Images/Ribbon TakesTouches=no
    /Title  fill 16  at 0 4
      Text Font=Fonts/Title Size=50 SmallestSize=28 Style=Look/Outlined Color=paper TakesTouches=no
      UITextControl
  /Ormand  at -300 40  size 260 260
    Image Sprite=Adventure/Textures/FaceIcon/FI_0003_0001 TakesTouches=no
  /Words  at 136 40  size 620 310
    Text Font=Fonts/Body Size=48 SmallestSize=28 Color=ink TakesTouches=no
    UITextControl
  /Menu_Button = Common/Button  anchor bottom  at -170 116  size 420 128
    @Label
      UITextControl textID=CHALLENGE_SHOW
  /Close_Button = Common/Button  anchor bottom  at 230 116  size 300 112
    Image Sprite=Common/Images/ButtonPlum
    @Label
      Text Size=42
      UITextControl textID=UT9204
