// The card of a mission.
size 500 620
UIMissionDialogPanel IconMoveTime=0.45 IdeaDelayTime=0
Animator Asset=Adventure/Prefabs/MissionDialog/Panel
CanvasGroup
SeComponent AudioClip=[Sound/SE/SE_A_C021_N001_V001 Sound/SE/SE_A_C006_N003_V001 Sound/SE/SE_A_C018_N001_V001] seVolume=[0.8 0.5 0.8]
Image Sprite=Common/Images/Panel
/Mission_Sprite  anchor top  at 0 -166  size 440 280
  Image TakesTouches=no
/Title_Text  at 0 -50  size 440 104
  Text Font=Fonts/Title Size=44 SmallestSize=28 Color=ink LineSpacing=1.05 TakesTouches=no
/Gain_Text  at 0 -126  size 440 48
  Text Font=Fonts/Title Size=36 SmallestSize=26 Color=teal Breaks=no TakesTouches=no
/Start_Button = Common/Button  anchor bottom  at 0 96  size 420 124
  Button Tints=no
  Animator Asset=Adventure/Prefabs/MissionDialog/Start
  SpriteVariationControl Sprites=[Common/Images/ButtonAmber Common/Images/ButtonTeal]
  @Label gone
  /Row  fill  at 0 6
    Row Gap=14 Lean=0.5,0.5
    /Cost  size 110 84
      /Idea_Icon  at -28 0  size 80 80
        Image Sprite=Common/Images/Icon/Idea TakesTouches=no
      /Num_Text  at 34 0  size 56 70
        Text Font=Fonts/Title Size=54 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
    /Words  size 230 80
      Text Font=Fonts/Title Size=48 SmallestSize=28 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
      UITextControl textID=MISSION_START
/Shade  fill  inactive
  Image Sprite=Common/Images/Panel Color=teal-deep/45
  Button Tints=no
