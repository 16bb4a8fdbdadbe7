// The casefile's jigsaw, as far as it has been put together.
base Common/Window
MainMenuAdventurePieceController
@BackGround active
@Base  size 1180 880
  /Body  fill -60
    Image Color=white/0
    /Close_Button  anchor top-right  at -92 -92  size 96 96
      Image Sprite=Common/Images/Close
      Button
      PressMotion
    /Picture = Adventure/Prefabs/Popup/AdventurePiece/Picture  at 0 -4  scale 96
    /Count  anchor bottom  at 0 111  size 400 70
      /Left_Text  at -80 0  size 130 64
        Text Font=Fonts/Title Size=52 Color=plum Align=Right Breaks=no TakesTouches=no
      /Slash  size 40 64
        Text Words=/ Font=Fonts/Title Size=52 Color=ink TakesTouches=no
      /Right_Text  at 80 0  size 130 64
        Text Font=Fonts/Title Size=52 Color=ink Align=Left Breaks=no TakesTouches=no
@Base/Header/Title
  UITextControl textID=JIGSAW_TITLE
