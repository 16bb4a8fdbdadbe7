// The screen of a scene. Whole pictures are put behind everything here.
fill
UIAdventureScenarioPart
/Item  fill
  AdventureItemManager
  /Item_Big  at 0 290  size 430 430
    Animator Asset=Adventure/Prefabs/Scenario/Item
    CanvasGroup
    /Item  size 430 430
      Image KeepsShape TakesTouches=no
/Words  fill
  Canvas Grows=1.3
  CanvasGroup
  /Message  fill
    AdventureMessageManager
    /CenterText  at 0 40  anchor 0..1 0.5  size 80 300  inactive
      AdventureScenarioWriter
      Image Sprite=Adventure/Images/Words/Band TakesTouches=no
      /Written  size 1300 220
        Text Font=Fonts/Title Size=68 SmallestSize=40 Style=Look/Outlined Color=paper LineSpacing=1.15 MostLines=2 TakesTouches=no
    // It reaches beyond the picture at three sides, so that nobody's coat and feet show beside or below it.
    /MessagePosUp  anchor 0..1 1  at 0 -160  size 160 330
    /MessagePosCenter  anchor 0..1 0.5  size 160 330
    /MessagePosDown  anchor 0..1 0  at 0 88  size 160 330
      /MessageFrame  fill  inactive
        MessageFrameController
        Animator Asset=Adventure/Prefabs/Scenario/Message
        CanvasGroup
        Image Sprite=Adventure/Images/Words/Window TakesTouches=no
        /SentenceText  at 0 54  size 1380 150
          Text Font=Fonts/Body Size=54 SmallestSize=42 Color=ink Align=Left LineSpacing=1.12 MostLines=2 TakesTouches=no
          AdventureScenarioWriter Sound=Sound/SE/SE_A_C032_N001_V001
        /Speaker  at 0 165
          /Tail1  at 0 62
            Image Sprite=Adventure/Images/Words/Tail TakesTouches=no
          /Tail2  at 0 62  inactive
            Image Sprite=Adventure/Images/Words/Tail TakesTouches=no
          /Tail3  at 0 62  inactive
            Image Sprite=Adventure/Images/Words/Tail TakesTouches=no
          /NameFrame  size 340 84
            Image Sprite=Adventure/Images/Words/Plate TakesTouches=no
            /NameText  at 0 4  size 280 60
              Text Font=Fonts/Title Size=46 SmallestSize=26 Style=Look/Outlined Color=paper Breaks=no TakesTouches=no
        /DoneIcon  at -30 -56  size 10 10  inactive
          /Arrow  size 52 46
            Animator Asset=Adventure/Prefabs/Scenario/Next
            Image Sprite=Common/Images/Next TakesTouches=no
  /Options  fill
    UIScenarioOptionMenu Words=@Words
    Animator Asset=Adventure/Prefabs/Scenario/Options
    /OpenButton  anchor bottom-right  at -56 30  size 56 52  inactive
      Image Sprite=Adventure/Images/Words/Option
      Button
      ButtonTapSeComponent
      /Icon  at 0 2  size 26 26  turn 90
        Image Sprite=Adventure/Images/Words/Fold Color=wood-dark TakesTouches=no
    /Buttons  anchor bottom-right  at 0 0  size 0 0
      CanvasGroup
      /AutoToggle = Adventure/Prefabs/Scenario/Option  at -476 30
        Toggle Mark=@Words/Options/Buttons/AutoToggle/On
        @Icon
          Image Sprite=Adventure/Images/Words/Auto
        @Label
          UITextControl textID=SCENE_AUTO
      /FastToggle = Adventure/Prefabs/Scenario/Option  at -346 30
        Toggle Mark=@Words/Options/Buttons/FastToggle/On
        @Icon
          Image Sprite=Adventure/Images/Words/Fast
        @Label
          UITextControl textID=SCENE_FAST
      /LogButton = Adventure/Prefabs/Scenario/Option  at -222 30  size 116 52
        Button DisabledColor=white/45
        @Icon
          Image Sprite=Adventure/Images/Words/Log
        @Label
          UITextControl textID=SCENE_LOG
      /HideButton = Adventure/Prefabs/Scenario/Option  at -132 30  size 56 52
        Button
        @Icon  at 0 2
          Image Sprite=Adventure/Images/Words/Hide
      /FoldButton = Adventure/Prefabs/Scenario/Option  at -56 30  size 56 52
        Button
        @Icon  at 0 2  turn -90
          Image Sprite=Adventure/Images/Words/Fold
      /EndButton = Adventure/Prefabs/Scenario/Option  at -606 30
        // Also before a question: nobody must answer first.
        Canvas OverridesSorting SortingLayer=UI_0 Order=2
        Button
        @Icon
          Image Sprite=Adventure/Images/Words/End
        @Label
          UITextControl textID=BT9310
    /UIScenarioLogWindow  fill  inactive
      UIScenarioLogWindow
      Animator Asset=Adventure/Prefabs/Scenario/Log
      CanvasGroup
      ReverseBoxColliderButton collider=@Words/Options/UIScenarioLogWindow/Base
      /Shade  fill -60
        Image Color=black/50
      /Base  size 1320 880
        BoxCollider Size=1320,880
        Image Sprite=Common/Images/Panel
        /Header  anchor top  at 0 -6  size 520 104
          Image Sprite=Common/Images/Ribbon
          /Title  fill 16  at 0 4
            Text Font=Fonts/Title Size=50 SmallestSize=28 Style=Look/Outlined Color=paper
            UITextControl textID=SCENE_LOG_TITLE
        /View  at -14 -34  size 1200 740
          Image Sprite=Common/Images/Field
          RectMask
          ScrollView Content=@Words/Options/UIScenarioLogWindow/Base/View/Content VerticalBar=@Words/Options/UIScenarioLogWindow/Base/Bar
          /Content  anchor top  pivot top  size 1180 0
            Row Stands Fits=y Gap=0 Lean=0,1
        /Bar  anchor right  at -46 -34  size 22 740
          Image Sprite=Common/Images/ScrollTrack
          Slider Handle=@Words/Options/UIScenarioLogWindow/Base/Bar/Handle Stands
          /Handle  size 24 120
            Image Sprite=Common/Images/ScrollHandle
        /CloseButton  anchor top-right  at -18 -18  size 84 84
          Image Sprite=Common/Images/Close
          Button Clicked=@Words/Options/UIScenarioLogWindow:Close
          ButtonTapSeComponent
          PressMotion
