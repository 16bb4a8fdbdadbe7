// Slides in when the investigation has come further.
size 1120 176
UIInvestigationGaugeMove
/Band  size 1120 176
  Animator Asset=Adventure/Prefabs/Hud/InvestigationBand
  CanvasGroup
  Image Sprite=Common/Images/Panel TakesTouches=no
  /MissionBandIcon  anchor left  at 146 3  size 230 146
    Image TakesTouches=no
  /MissionNameText  at 130 42  size 780 62
    Text Font=Fonts/Title Size=44 SmallestSize=26 Color=ink Align=Left Breaks=no TakesTouches=no
  /Gauge  at 90 -32  size 700 56
    AdvGaugeMove
    Image Sprite=Common/Images/GaugeFrame TakesTouches=no
    /Gauge_Image  anchor left  pivot left  at 8 0  size 684 40
    /Gauge_Mask  anchor left  pivot left  at 8 0  size 0 40
      Image Sprite=Common/Images/GaugeFillAmber TakesTouches=no
    /Percent_Text  anchor left  at 78 0  size 130 50
      Text Font=Fonts/Title Size=36 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
    /Reward  anchor left  at 8 6  size 92 80
      Image Sprite=Common/Images/Reward/ChestClosed KeepsShape TakesTouches=no
      SpriteVariationControl Sprites=[Common/Images/Reward/ChestClosed Common/Images/Reward/BoxClosed]
