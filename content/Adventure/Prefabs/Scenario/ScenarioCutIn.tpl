// A turning point: a band of light tears the picture open, and somebody stands in it. All of it leans a little.
fill
CharacterCutInController
SeComponent AudioClip=[Sound/SE/SE_A_C020_N002_V001 Sound/SE/SE_A_C020_N003_V001]
Animator Asset=Adventure/Prefabs/Scenario/ScenarioCutIn
/Shade  fill -900
  Image Color=#2a1238
/Lean  turn 3
  /Rays  at 430 120  size 3300 3300
    Image Sprite=Adventure/Images/CutIn/Burst Color=#b4487c TakesTouches=no
  /Band  size 3200 460
    Image Sprite=Adventure/Images/CutIn/Riddle TakesTouches=no
    SpriteSwitch frames=[Adventure/Images/CutIn/Riddle Adventure/Images/CutIn/Answer]
    /Speed1  size 3600 460
      Image Sprite=Adventure/Images/CutIn/Speed Color=paper/45 TakesTouches=no
    /Speed2  size 3600 460
      Image Sprite=Adventure/Images/CutIn/Speed Color=paper/45 TakesTouches=no
  /Who  at 0 -218
    /Character_Shadow  pivot bottom
      Image Color=ink/55 TakesTouches=no
    /Character_Image  pivot bottom
      Image TakesTouches=no
  /Words
    /Text_Sentence_Shadow  size 800 400
      Text Font=Fonts/Title Size=112 SmallestSize=60 Color=paper LineSpacing=1.08 MostLines=3 TakesTouches=no
    /Text_Sentence  size 800 400
      Text Font=Fonts/Title Size=112 SmallestSize=60 Style=Look/Sweet Color=paper LineSpacing=1.08 MostLines=3 TakesTouches=no
  /Stars  at -470 -20  scale 100
    ParticleSystem Sprite=Common/Images/Effect/Star SortingLayer=UI_1 Delay=0.9 Burst=34 Area=7,1.6 Life=0.6,1.3 Speed=3,9 Drag=2.2 Size=0.25,0.6 Spin=-160,160 Colors=[paper gold amber-light] Glows
  /Cut  size 3200 90
    Image Sprite=Adventure/Images/CutIn/Flash TakesTouches=no
/Flash  fill -900
  Image Color=paper TakesTouches=no
