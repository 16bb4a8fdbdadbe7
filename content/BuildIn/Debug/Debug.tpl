// The overlay for trying the game out: what runs, what can be changed, and the log.
size 1920 1080
DebugManager
/Overlay  fill 0  inactive
  Canvas IsOverlay Order=200
  /Log  anchor bottom-right  pivot bottom-right  at -16 16  size 1230 560
    Console
    Image Color=black/45 TakesTouches=no
    /Words  fill 14
      Text Font=Fonts/Body Size=20 Color=paper Align=Left Stand=Bottom TakesTouches=no
  /Panel  anchor top-left  pivot top-left  at 16 -16  size 640 1048
    Image Color=teal-deep/90
    /Scene  anchor top  pivot top  at 0 -12  size 600 34
      Text Font=Fonts/Body Size=26 Color=amber-light Align=Left TakesTouches=no
    /Figures  anchor top  pivot top  at 0 -48  size 600 34
      Text Font=Fonts/Body Size=26 Color=paper Align=Left TakesTouches=no
    /Tabs  anchor top  pivot top  at 0 -94  size 608 58
      Row Gap=6
      /Tab  size 146 56  inactive
        DebugEntry
        Image Color=teal
        Button IsQuick
        /Name  fill 4
          Text Font=Fonts/Title Size=26 SmallestSize=18 Color=paper TakesTouches=no
    /View  anchor 0..1 0..1  at 0 -76  size -32 -168
      Image Color=black/1
      RectMask
      ScrollView Content=@Overlay/Panel/View/Rows
      /Rows  anchor top  pivot top  size 608 100
        Row Stands Gap=6 Fits=y
        /Value  size 608 60  inactive
          DebugEntry
          Image Color=teal-dark
          UIDebugValueChanger
          /Name  anchor left  pivot left  at 16 0  size 220 50
            Text Font=Fonts/Body Size=26 SmallestSize=16 Color=paper Align=Left TakesTouches=no
          /Text_Value  at 66 0  size 230 50
            Text Font=Fonts/Body Size=26 SmallestSize=12 Color=amber-light TakesTouches=no
          /Down  anchor right  at -326 0  size 56 50
            Image Color=teal-light
            Button IsQuick
            UIRepeatButton onRepeat=@Overlay/Panel/View/Rows/Value:OnRepeat_ValueDown
            /Sign  fill 0
              Text Words="-" Font=Fonts/Title Size=34 Color=paper TakesTouches=no
          /Up  anchor right  at -36 0  size 56 50
            Image Color=teal-light
            Button IsQuick
            UIRepeatButton onRepeat=@Overlay/Panel/View/Rows/Value:OnRepeat_ValueUp
            /Sign  fill 0
              Text Words="+" Font=Fonts/Title Size=34 Color=paper TakesTouches=no
        /Action  size 608 60  inactive
          DebugEntry
          Image Color=plum-dark
          Button IsQuick
          /Name  fill 6
            Text Font=Fonts/Title Size=26 SmallestSize=16 Color=paper TakesTouches=no
