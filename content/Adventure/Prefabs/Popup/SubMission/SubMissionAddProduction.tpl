base Adventure/Prefabs/Popup/Banner
SubMissionAddProduction
@Base/Body/Header/Label
  UITextControl textID=SCENE_NEW_SIDE_MISSION
@Base/Body/Title_Text  at 170 10  size 660 180
@Base/Keeper
  Image Sprite=Common/Images/RoundCream
@Base/Keeper/Icon
  Image Sprite=Common/Images/Icon/SideMission
