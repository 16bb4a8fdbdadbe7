base Adventure/Prefabs/Popup/Banner
SubMissionAddProduction
@Base/Body/Header/Label
  UITextControl textID=SCENE_NEW_SIDE_MISSION
@Base/Body/Title_Text  at 170 10  size 660 180
