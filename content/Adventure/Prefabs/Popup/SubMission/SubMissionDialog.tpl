// Side missions: the casefiles, or the missions of one.
base Common/Window
UISubMission
@BackGround active
@Base  size 1180 860
  /Body  fill -60
    Image Color=white/0
    /Close_Button  anchor top-right  at -92 -92  size 96 96
      Image Sprite=Common/Images/Close
      Button
      PressMotion
    /Casefiles = Adventure/Prefabs/MainMenu/List  at 0 -30  size 1080 640  inactive
      ScrollList Gap=0,20
      @View/Content/Row  size 1040 196
        SubMissionCasefile
        Image Sprite=Common/Images/Row
        Button
        ButtonTapSeComponent
        PressMotion
        /Picture  anchor left  at 150 0  size 250 164
          Image KeepsShape TakesTouches=no
          StoryPicture
        /Title  at 130 46  size 680 80
          Text Font=Fonts/Title Size=46 SmallestSize=28 Color=ink TakesTouches=no
        /Gauge  at 90 -42  size 560 54
          AdvGaugeMove
          Image Sprite=Common/Images/GaugeFrame TakesTouches=no
          /Gauge_Image  anchor left  pivot left  at 8 0  size 544 38
          /Gauge_Mask  anchor left  pivot left  at 8 0  size 0 38
            Image Sprite=Common/Images/GaugeFillAmber TakesTouches=no
          /Reward  anchor left  at 8 4  size 92 80
            Image Sprite=Common/Images/Reward/ChestClosed KeepsShape TakesTouches=no
            SpriteVariationControl Sprites=[Common/Images/Reward/ChestClosed Common/Images/Reward/BoxClosed]
          /Percent_Text  anchor right  at 104 0  size 120 50
            Text Font=Fonts/Title Size=38 Color=plum Breaks=no TakesTouches=no
        /Badge_New  anchor top-right  at -48 -44  size 56 58
          Image Sprite=Common/Images/Badge TakesTouches=no
          /Count  fill 4  at 0 2
            Text Font=Fonts/Title Size=32 SmallestSize=20 Color=paper TakesTouches=no
        /Lock  anchor left  at 150 0  size 110 110
          Image Sprite=Common/Images/Icon/Lock TakesTouches=no
    /Empty  at 0 -30  size 800 200  inactive
      Text Font=Fonts/Body Size=46 SmallestSize=30 Color=ink TakesTouches=no
      UITextControl textID=SUBMISSION_NONE
    /Missions  fill 60
      /CasefileTitle_Text  anchor top  at 0 -112  size 500 56
        Text Font=Fonts/Body Size=44 SmallestSize=26 Color=ink TakesTouches=no
      /MissionGauge  anchor top  at -30 -274  size 800 54
        AdvGaugeMove
        Image Sprite=Common/Images/GaugeFrame TakesTouches=no
        /Gauge_Image  anchor left  pivot left  at 8 0  size 784 38
        /Gauge_Mask  anchor left  pivot left  at 8 0  size 0 38
          Image Sprite=Common/Images/GaugeFillAmber TakesTouches=no
        /Reward = Adventure/Prefabs/MissionDialog/PresentBox  anchor left  at 8 0
        /Percent_Text  anchor right  at 90 0  size 120 50
          Text Font=Fonts/Title Size=38 Color=plum Breaks=no TakesTouches=no
      /List = Adventure/Prefabs/MainMenu/List  at 0 -126  size 1080 430
        ScrollList Gap=20,20 IsCentered
        @View/Content/Row  size 346 410
          SubMissionPanel
          Image Sprite=Common/Images/Row
          Button
          ButtonTapSeComponent
          PressMotion
          /Illust  at 0 54  size 318 250
            Image KeepsShape TakesTouches=no
            StoryPicture
          /TitleText  at 0 -136  size 318 96
            Text Font=Fonts/Title Size=36 SmallestSize=24 Color=ink TakesTouches=no
          /BadgeNew  anchor top-left  at 64 -42  size 110 70
            Image Sprite=Common/Images/New KeepsShape TakesTouches=no
          /BadgeDone  anchor top-right  at -46 -46  size 76 76
            Image Sprite=Puzzle/Images/UI/Check TakesTouches=no
          /Lock  at 0 54  size 130 130
            Image Sprite=Common/Images/Icon/Lock TakesTouches=no
      /ToCasefile_Button = Common/Button  anchor top-left  at 186 -112  size 240 80
        Image Sprite=Common/Images/ButtonPlum
        @Label
          UITextControl textID=SUBMISSION_BACK
@Base/Header/Title
  UITextControl textID=SUBMISSION_TITLE
