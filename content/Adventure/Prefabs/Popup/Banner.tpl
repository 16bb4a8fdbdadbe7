// A card that tells of something new, over light that turns.
fill
Canvas Grows=1.4
/Shade  fill -900
  Image Color=ink/55
/Base
  Animator Asset=Adventure/Prefabs/Popup/Banner
  WindowMotion
  CanvasGroup
  SeComponent AudioClip=[Sound/SE/SE_A_C030_N007_V001]
  /Rays  at 0 40  size 1500 1500
    Image Sprite=Common/Images/Rays Color=paper/60 TakesTouches=no
  /Body  size 1180 430
    Image Sprite=Common/Images/Panel
    /Header  at 0 216  size 640 104
      Image Sprite=Common/Images/Ribbon TakesTouches=no
      /Label  fill 16  at 0 4
        Text Font=Fonts/Title Size=50 SmallestSize=28 Style=Look/Outlined Color=paper TakesTouches=no
    /Item_Image  at -370 -6  size 330 330
      Image KeepsShape TakesTouches=no
    /Title_Text  at 170 70  size 660 90
      Text Font=Fonts/Title Size=58 SmallestSize=34 Color=plum-dark TakesTouches=no
    /Close_Button = Common/Button  at 0 -226
      @Label
        UITextControl textID=BT9103
  // Lily's notebook, or whatever else keeps it.
  /Keeper  at -760 -440  size 156 156  scale 0
    Image Sprite=Common/Images/RoundAmber TakesTouches=no
    /Icon  size 104 104
      Image Sprite=Common/Images/Icon/NotebookOpen TakesTouches=no
