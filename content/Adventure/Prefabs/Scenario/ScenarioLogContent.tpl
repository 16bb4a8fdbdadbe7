size 1180 120
UIScenarioLogContent
Row Stands Gap=2 Fits=y Padding=30,10,30,18 Lean=0,1
/NameText  size 1100 48
  Text Font=Fonts/Title Size=38 Color=plum Align=Left Breaks=no TakesTouches=no
/SentenceText  size 1100 60
  Text Font=Fonts/Body Size=44 Color=ink Align=Left Stand=Top LineSpacing=1.15 TakesTouches=no
  TextFit
