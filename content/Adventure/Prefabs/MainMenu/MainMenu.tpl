// Lily's notebook, open on her desk. Whatever is called First or Second lies on that page.
fill  inactive
UIAdventureMainMenu
Animator Asset=Adventure/Prefabs/MainMenu/MainMenu
WindowMotion
CanvasGroup
/Desk  fill -60
  Image Sprite=Adventure/Images/Notebook/Desk Covers
/Slide  fill
  /Book  size 1612 902
    Notebook
    /Summary_Tab = Adventure/Prefabs/MainMenu/Tab  anchor top-right  at 34 -108
      Image Color=#ffe58f
      @Icon
        Image Sprite=Common/Images/Icon/Talk
      @Label
        UITextControl textID=MENU_SUMMARY
    /Key_Tab = Adventure/Prefabs/MainMenu/Tab  anchor top-right  at 34 -242
      Image Color=#ffc3cf
      @Icon
        Image Sprite=Common/Images/Icon/Key
      @Label
        UITextControl textID=MENU_KEY
    /Profile_Tab = Adventure/Prefabs/MainMenu/Tab  anchor top-right  at 34 -376
      Image Color=#c5e6ea
      @Icon
        Image Sprite=Common/Images/Icon/Friends
      @Label
        UITextControl textID=MENU_PROFILE
    /File_Tab = Adventure/Prefabs/MainMenu/Tab  anchor top-right  at 34 -510
      Image Color=#ffd9a0
      @Icon
        Image Sprite=Common/Images/Icon/Casefile
      @Label
        UITextControl textID=MENU_FILE
    /Album_Tab = Adventure/Prefabs/MainMenu/Tab  anchor top-right  at 34 -644
      Image Color=#cfe6b4
      @Icon
        Image Sprite=Common/Images/Icon/Album
      @Label
        UITextControl textID=MENU_ALBUM
    /Option_Tab = Adventure/Prefabs/MainMenu/Tab  anchor top-right  at 34 -778
      Image Color=#e3d3ee
      @Icon
        Image Sprite=Common/Images/Icon/Settings
      @Label
        UITextControl textID=MENU_OPTION
    /Cover  fill
      Image Sprite=Adventure/Images/Notebook/Cover
    /Pages  fill 26
      /First  fill
        Image Sprite=Adventure/Images/Notebook/Page
      /Second  fill
        Image Sprite=Adventure/Images/Notebook/Page
      /Key  fill  inactive
        UIMainMenuKeyController
        /First  fill
          /Title_Text = Adventure/Prefabs/MainMenu/Heading  at -10 372
          /Keys = Adventure/Prefabs/MainMenu/List  at -10 -12
            ScrollList Gap=12,12
            @View/Content/Row  size 210 212
              UIMainMenuKeyContent
              Image Sprite=Adventure/Images/Notebook/Photo
              Button DisabledColor=#ffffff
              ButtonTapSeComponent
              PressMotion
              /Illust_Sprite  at 0 2  size 180 180
                Image TakesTouches=no
                StoryPicture
              /Lock  at 0 2  size 176 176
                Image Sprite=Common/Images/Field TakesTouches=no
                /Question  fill
                  Text Words=? Font=Fonts/Hand Size=110 Color=wood/60 TakesTouches=no
              /Chosen  size 208 208
                Image Sprite=Adventure/Images/Notebook/Ring TakesTouches=no
              /NewIcon  anchor top-right  at -62 -32  size 112 60
                Image Sprite=Common/Images/New TakesTouches=no
        /Second  fill
          /Empty_Image  at 10 100  size 560 300
            Text Font=Fonts/Hand Size=42 Color=ink/70 TakesTouches=no
            UITextControl textID=MENU_KEY_EMPTY
          /Found  fill
            /Print  at 10 190  size 400 400  turn 2
              Image Sprite=Adventure/Images/Notebook/Photo TakesTouches=no
              /Illust_Sprite  at 0 2  size 360 360
                Image TakesTouches=no
                StoryPicture
              /Tape  at 0 196  size 150 48  turn -3
                Image Sprite=Adventure/Images/Notebook/TapeAmber TakesTouches=no
            /Expansion_Button  at 214 36  size 100 100
              Image Sprite=Common/Images/RoundAmber
              Button
              ButtonTapSeComponent
              PressMotion
              /Icon  at 0 4  size 62 62
                Image Sprite=Common/Images/Icon/Magnifier TakesTouches=no
            // Written on the page's lines.
            /ContentTitle_Text  at 10 -64  size 620 64
              Text Font=Fonts/Hand Size=50 SmallestSize=32 Style=Look/Written Color=plum-dark Breaks=no TakesTouches=no
            /ContentSentence_Text  at 10 -190  size 620 176
              Text Font=Fonts/Body Size=41 SmallestSize=26 Color=ink Stand=Top LineSpacing=1.24 TakesTouches=no
          /Piece_Button  at 10 -336  size 440 112
            Image Sprite=Common/Images/ButtonCream
            Button
            ButtonTapSeComponent
            PressMotion
            /Icon  anchor left  at 70 6  size 78 78
              Image Sprite=Common/Images/Icon/Puzzle TakesTouches=no
            /Label  at -14 6  size 170 60
              Text Font=Fonts/Title Size=38 SmallestSize=24 Color=ink Breaks=no TakesTouches=no
              UITextControl textID=MENU_JIGSAW
            /Left_Text  at 98 6  size 50 60
              Text Font=Fonts/Title Size=40 SmallestSize=24 Color=wood-dark Align=Right Breaks=no TakesTouches=no
            /Of  at 134 6  size 22 60
              Text Words=/ Font=Fonts/Title Size=36 Color=ink TakesTouches=no
            /Right_Text  at 170 6  size 50 60
              Text Font=Fonts/Title Size=36 SmallestSize=24 Color=ink Align=Left Breaks=no TakesTouches=no
      /Profile  fill  inactive
        MainMenuProfileController
        /First  fill
          /Heading = Adventure/Prefabs/MainMenu/Heading  at -10 372
            UITextControl textID=MENU_PROFILE_TITLE
          /People = Adventure/Prefabs/MainMenu/List  at -10 -12
            ScrollList Gap=12,12
            @View/Content/Row  size 210 212
              MainMenuProfileContent
              Image Sprite=Adventure/Images/Notebook/Photo
              Button DisabledColor=#ffffff
              ButtonTapSeComponent
              PressMotion
              /Image_Chara  at 0 38  size 124 124
                Image TakesTouches=no
                StoryPicture
              /Name  at 0 -60  size 200 72
                Text Font=Fonts/Hand Size=34 SmallestSize=26 LineSpacing=0.84 Color=ink TakesTouches=no
              /Chosen  at 0 38  size 150 144
                Image Sprite=Adventure/Images/Notebook/Ring TakesTouches=no
              /Badge_New  anchor top-right  at -62 -32  size 112 60
                Image Sprite=Common/Images/New TakesTouches=no
        /Second  fill
          /Empty  at 10 60  size 560 240
            Text Font=Fonts/Hand Size=42 Color=ink/70 TakesTouches=no
            UITextControl textID=MENU_PROFILE_EMPTY
          /Details  fill
            /Print  at 10 180  size 380 426  turn -2
              Image Sprite=Adventure/Images/Notebook/Photo TakesTouches=no
              /Back  at 0 4  size 344 384
                Image Color=sky TakesTouches=no
              /Character_Image  at 0 4  size 344 384
                Image KeepsShape TakesTouches=no
                StoryPicture
              /Tape  at 0 210  size 150 48  turn 4
                Image Sprite=Adventure/Images/Notebook/TapePink TakesTouches=no
            /Name_Text  at 10 -76  size 620 64
              Text Font=Fonts/Hand Size=50 SmallestSize=32 Style=Look/Written Color=plum-dark Breaks=no TakesTouches=no
            /Facts_Text  at 10 -130  size 640 44
              Text Font=Fonts/Hand Size=32 SmallestSize=22 Color=plum Breaks=no TakesTouches=no
            /Explanation_Text  at 10 -270  size 630 210
              Text Font=Fonts/Body Size=41 SmallestSize=26 Color=ink Stand=Top LineSpacing=1.15 TakesTouches=no
      /File  fill  inactive
        UIMainMenuFileController
        /First  fill
          /Heading = Adventure/Prefabs/MainMenu/Heading  at -10 372
            UITextControl textID=MENU_FILE_TITLE
          /Casefiles = Adventure/Prefabs/MainMenu/List  at -10 -12
            ScrollList Gap=12,20
            @View/Content/Row  size 440 320
              CasefilePanel
              Image Sprite=Adventure/Images/Notebook/Photo
              Button DisabledColor=#ffffff
              ButtonTapSeComponent
              PressMotion
              /Illust  at 0 26  size 396 248
                Image TakesTouches=no
                StoryPicture
              /Lock  at 0 26  size 396 248
                Image Sprite=Common/Images/Field TakesTouches=no
                /Icon  size 100 100
                  Image Sprite=Common/Images/Icon/Lock TakesTouches=no
              /Tape  at -150 140  size 210 50  turn 4
                Image Sprite=Adventure/Images/Notebook/TapeAmber TakesTouches=no
                /Title_Text  size 190 40
                  Text Font=Fonts/Hand Size=30 SmallestSize=24 Color=ink Breaks=no TakesTouches=no
              /CasefileTitle_Text  at 0 -121  size 400 50
                Text Font=Fonts/Hand Size=38 SmallestSize=26 Color=ink Breaks=no TakesTouches=no
              /Chosen  at 0 -147  size 330 14
                Image Sprite=Adventure/Images/Notebook/Underline TakesTouches=no
        /Second  fill
          /Header_Text = Adventure/Prefabs/MainMenu/Heading  at -40 372  size 520 70
          /Count_Text  at 290 372  size 110 54
            Text Font=Fonts/Title Size=36 SmallestSize=24 Color=wood-dark Breaks=no TakesTouches=no
          /Empty  at 10 60  size 560 240
            Text Font=Fonts/Hand Size=42 Color=ink/70 TakesTouches=no
            UITextControl textID=MENU_FILE_EMPTY
          /Episodes = Adventure/Prefabs/MainMenu/List  at 10 -12
            ScrollList Gap=0,12
            @View/Content/Row  size 650 100
              UIMainMenuFileContent
              Image Sprite=Common/Images/Row
              Button
              ButtonTapSeComponent
              PressMotion
              /Face  anchor left  at 64 2  size 82 82
                Image TakesTouches=no
                StoryPicture
              /Title  at 14 2  size 420 64
                Text Font=Fonts/Hand Size=38 SmallestSize=26 Color=ink Align=Left Breaks=no TakesTouches=no
              /Play  anchor right  at -52 2  size 64 64
                Image Sprite=Common/Images/ArrowRight TakesTouches=no
              /Badge  anchor top-right  at -130 -20  size 90 48
                Image Sprite=Common/Images/New TakesTouches=no
      /Album  fill  inactive
        UIMainMenuAlbumController
        /First  fill
          /Heading = Adventure/Prefabs/MainMenu/Heading  anchor top  at -10 -53
            UITextControl textID=MENU_ALBUM_TITLE
          /Count_Text  anchor top  at 290 -53  size 110 54
            Text Font=Fonts/Title Size=36 SmallestSize=24 Color=wood-dark Breaks=no TakesTouches=no
        /Photos = Adventure/Prefabs/MainMenu/List  anchor 0..1 0..1  at 0 -30  size -70 -166
          ScrollList Gap=320,14
          @Up  anchor bottom-right  at -126 -22
          @Down  anchor bottom-right  at -42 -22
          @View/Content/Row  size 480 334
            AlbumPhotoContent
            Image Sprite=Adventure/Images/Notebook/Photo
            Button DisabledColor=#ffffff
            ButtonTapSeComponent
            PressMotion
            /Still  at 0 28  size 456 256
              Image TakesTouches=no KeepsShape
              StoryPicture
            /Unknown  at 0 28  size 456 256
              Image Sprite=Common/Images/Field TakesTouches=no
              /Question  fill
                Text Words=? Font=Fonts/Hand Size=100 Color=wood/60 TakesTouches=no
            /Casefile_Text  at 0 -128  size 440 44
              Text Font=Fonts/Hand Size=36 SmallestSize=26 Color=ink Breaks=no TakesTouches=no
            /PuzzleBadge  anchor top-right  at -44 -40  size 84 84
              Image Sprite=Common/Images/Icon/Puzzle TakesTouches=no
            /NewIcon  anchor top-left  at 62 -32  size 112 60
              Image Sprite=Common/Images/New TakesTouches=no
      /Option  fill  inactive
        UIMainMenuOptionController
        /First  fill
          /Heading = Adventure/Prefabs/MainMenu/Heading  at -10 372
            UITextControl textID=MENU_OPTION_TITLE
          /BGM = Adventure/Prefabs/MainMenu/Switch  at -10 250
            @Icon
              Image Sprite=Common/Images/Icon/Music
            @Label
              UITextControl textID=MENU_MUSIC
          /SE = Adventure/Prefabs/MainMenu/Switch  at -10 130
            @Icon
              Image Sprite=Common/Images/Icon/Speaker
            @Label
              UITextControl textID=MENU_SOUNDS
          /Voice = Adventure/Prefabs/MainMenu/Switch  at -10 10
            @Icon
              Image Sprite=Common/Images/Icon/Voice
            @Label
              UITextControl textID=MENU_VOICES
          /Notify = Adventure/Prefabs/MainMenu/Switch  at -10 -110
            @Icon
              Image Sprite=Common/Images/Icon/Bell
            @Label
              UITextControl textID=MENU_REMINDERS
          /PlayGame = Adventure/Prefabs/MainMenu/Switch  at -10 -230
            @Icon
              Image Sprite=Common/Images/Icon/Trophy
            @Label
              UITextControl textID=MENU_ACHIEVEMENTS
        /Second  fill
          /Achievements_Button = Adventure/Prefabs/MainMenu/Entry  at 10 330
            @Icon
              Image Sprite=Common/Images/Icon/Trophy
            @Label
              UITextControl textID=MENU_SEE_ACHIEVEMENTS
            /Earned_Text  anchor right  at -80 2  size 120 60
              Text Font=Fonts/Title Size=38 SmallestSize=24 Color=wood-dark Align=Right Breaks=no TakesTouches=no
          /Link_Button = Adventure/Prefabs/MainMenu/Entry  at 10 216
            @Icon
              Image Sprite=Common/Images/Icon/Link
            @Label
              UITextControl textID=BT9306
            /Linked  anchor right  at -60 2  size 66 66  inactive
              Image Sprite=Common/Images/CheckOn TakesTouches=no
          /Support_Button = Adventure/Prefabs/MainMenu/Entry  at 10 102
            @Icon
              Image Sprite=Common/Images/Icon/Support
            @Label
              UITextControl textID=BT9305
          /About_Button = Adventure/Prefabs/MainMenu/Entry  at 10 -12
            @Icon
              Image Sprite=Common/Images/Icon/Terms
            @Label
              UITextControl textID=MENU_ABOUT
          /Coin_Button = Adventure/Prefabs/MainMenu/Entry  at 10 -126
            @Icon
              Image Sprite=Common/Images/Icon/Coin
            @Label
              UITextControl textID=MENU_COINS
          /ID  at 10 -262  size 620 120
            /Label  at -50 24  size 480 50
              Text Font=Fonts/Hand Size=38 Color=plum-dark Align=Left TakesTouches=no
              UITextControl textID=MENU_ID
            /UserID_Text  at -50 -26  size 480 50
              Text Font=Fonts/Body Size=32 SmallestSize=22 Color=ink Align=Left Breaks=no TakesTouches=no
            /Copy_Button  at 250 0  size 96 96
              Image Sprite=Common/Images/RoundAmber
              Button
              ButtonTapSeComponent
              PressMotion
              /Icon  at 0 4  size 58 58
                Image Sprite=Common/Images/Icon/Copy TakesTouches=no
      /Turn  fill
        Animator Asset=Adventure/Prefabs/MainMenu/Turn
        SeComponent AudioClip=[Sound/SE/SE_A_C030_N007_V001]
        /First  fill
          CanvasGroup TakesTouches=no
          Image Sprite=Adventure/Images/Notebook/Page
        /Second  fill
          CanvasGroup TakesTouches=no
          Image Sprite=Adventure/Images/Notebook/Page
        /Fold
          /Leaf  pivot left  size 780 850
            CanvasGroup TakesTouches=no
            Image Sprite=Adventure/Images/Notebook/Page
            /Shade  fill
              Image Color=wood
    /Rings  size 260 850
      Image Sprite=Adventure/Images/Notebook/Rings TakesTouches=no
    /Close_Button  anchor top-right  at 20 6  size 96 96
      Image Sprite=Common/Images/Close
      Button
      PressMotion
/Enlarged  fill  inactive
  EnlargedPicture
  Animator Asset=Common/Window
  WindowMotion
  CanvasGroup
  /Anywhere  fill -400
    Image Color=black/70
    Button Tints=no
  /Print  size 900 600
    Image Sprite=Adventure/Images/Notebook/Photo TakesTouches=no
    /Picture  fill 28
      Image TakesTouches=no
      StoryPicture
