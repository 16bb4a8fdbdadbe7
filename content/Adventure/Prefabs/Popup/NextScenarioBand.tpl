// The name of an episode. A lantern goes from tulip to tulip below it, as every night.
fill
UINextScenarioBand
Animator Asset=Adventure/Prefabs/Popup/NextScenarioBand
CanvasGroup
SeComponent AudioClip=[Sound/SE/SE_A_C023_N001_V001]
/Shade  fill -900
  Image Color=#10232c
/Garden  anchor bottom
  /Glow  at 0 120  size 1100 1100
    Image Sprite=Adventure/Images/Episode/Glow TakesTouches=no
  /Tulip1  at -1150 -12  pivot bottom
    Image Sprite=Adventure/Images/Episode/Tulip1 TakesTouches=no
  /Tulip2  at -920 -34  pivot bottom
    Image Sprite=Adventure/Images/Episode/Tulip2 TakesTouches=no
  /Tulip3  at -690 -12  pivot bottom
    Image Sprite=Adventure/Images/Episode/Tulip3 TakesTouches=no
  /Tulip4  at -460 -34  pivot bottom
    Image Sprite=Adventure/Images/Episode/Tulip1 TakesTouches=no
  /Tulip5  at -230 -12  pivot bottom
    Image Sprite=Adventure/Images/Episode/Tulip2 TakesTouches=no
  /Tulip6  at 0 -34  pivot bottom
    Image Sprite=Adventure/Images/Episode/Tulip3 TakesTouches=no
  /Tulip7  at 230 -12  pivot bottom
    Image Sprite=Adventure/Images/Episode/Tulip1 TakesTouches=no
  /Tulip8  at 460 -34  pivot bottom
    Image Sprite=Adventure/Images/Episode/Tulip2 TakesTouches=no
  /Tulip9  at 690 -12  pivot bottom
    Image Sprite=Adventure/Images/Episode/Tulip3 TakesTouches=no
  /Tulip10  at 920 -34  pivot bottom
    Image Sprite=Adventure/Images/Episode/Tulip1 TakesTouches=no
  /Tulip11  at 1150 -12  pivot bottom
    Image Sprite=Adventure/Images/Episode/Tulip2 TakesTouches=no
  /Lantern  at 0 250  size 150 177
    Image Sprite=Common/Images/Icon/Lantern TakesTouches=no
/Band  at 0 110
  /FileName_Text  at 0 150  size 1400 70
    Text Font=Fonts/Title Size=46 SmallestSize=28 Color=amber-light TakesTouches=no
  /Line1  at 0 96  size 900 5
    Image Color=amber TakesTouches=no
  /Title_Text  at 0 0  size 1560 170
    Text Font=Fonts/Title Size=112 SmallestSize=56 Color=paper MostLines=1 TakesTouches=no
  /Line2  at 0 -96  size 900 5
    Image Color=amber TakesTouches=no
  /Episode_Text  at 0 -150  size 700 70
    Text Font=Fonts/Title Size=50 Color=paper TakesTouches=no
    UITextControl textID=SCENE_EPISODE
