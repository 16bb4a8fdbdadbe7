// Slides in when the investigation has come further.
size 980 170
UIInvestigationGaugeMove
/Band  size 980 170
  Animator Asset=Adventure/Prefabs/Hud/InvestigationBand
  CanvasGroup
  Image Sprite=Common/Images/Panel TakesTouches=no
  /MissionBandIcon  at -410 0  size 130 130
    Image TakesTouches=no
  /MissionNameText  at 60 40  size 760 60
    Text Font=Fonts/Title Size=40 SmallestSize=24 Color=ink TakesTouches=no
  /Gauge  at 10 -34  size 660 50
    AdvGaugeMove
    Image Sprite=Common/Images/GaugeFrame TakesTouches=no
    /Gauge_Image  anchor left  pivot left  at 8 0  size 644 34
    /Gauge_Mask  anchor left  pivot left  at 8 0  size 0 34
      Image Sprite=Common/Images/GaugeFillAmber TakesTouches=no
    /Reward  anchor left  at 8 0  size 64 64
      Image Sprite=Common/Images/Reward/ChestClosed TakesTouches=no
    /Percent_Text  at 412 0  size 110 50
      Text Font=Fonts/Title Size=36 Color=plum Breaks=no TakesTouches=no
