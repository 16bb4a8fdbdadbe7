base Adventure/Prefabs/Popup/Banner
KeyAddProduction
@Base/Body/Header/Label
  UITextControl textID=SCENE_NEW_CLUE
@Base/Body
  /Explanation_Text  at 170 -50  size 660 150
    Text Font=Fonts/Body Size=48 SmallestSize=28 Color=ink Stand=Top LineSpacing=1.15 MostLines=3 TakesTouches=no
@Base/Body/Close_Button/Label
  UITextControl textID=SCENE_WRITE_DOWN
