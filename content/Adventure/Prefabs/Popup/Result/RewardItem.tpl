// A reward, and how much there is of it. Its picture flies off to a counter.
size 190 220
RewardItem
SeComponent AudioClip=[Sound/SE/SE_A_C006_N003_V001 Sound/SE/SE_A_C008_N001_V001] seVolume=[0.8 0.5]
/Icon  at 0 28  size 150 150
  Image TakesTouches=no
  ImageSpriteChanger Sprites=[Resident/SpriteAtlas/atlas_Common_6x6_01/Life_01 Resident/SpriteAtlas/atlas_Common_6x6_01/Life_Infinity
    Common/Images/Icon/Coin Resident/SpriteAtlas/atlas_Common_6x6_01/Bomb Resident/SpriteAtlas/atlas_Common_6x6_01/RB
    Resident/SpriteAtlas/atlas_Common_6x6_01/Dynamite_RB Resident/SpriteAtlas/atlas_Common_6x6_01/HelpItem_000
    Common/Images/Reward/ChestClosed Resident/SpriteAtlas/atlas_Common_6x6_01/Bomb_Infinity
    Resident/SpriteAtlas/atlas_Common_6x6_01/RB_Infinity Resident/SpriteAtlas/atlas_Common_6x6_01/Dynamite_RB_Infinity]
/Amount  at 0 -76  size 190 60
  Text Font=Fonts/Title Size=50 SmallestSize=28 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
/Light  scale 100
  SortingGroup SortingLayer=FrontUI_0
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Burst=7 Duration=0.05 Life=0.25,0.5 Speed=1.5,4 Size=0.15,0.4 Drag=3 Colors=[gold paper amber-light] Glows PlaysOnActivation=no StaysBehind
