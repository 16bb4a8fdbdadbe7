// One of the hundred.
AreaDeployInfo TapCenter=0,0.8 TapSize=1.4,1.8
/Picture
  SpriteRenderer Sprite=Adventure/Textures/CasefileItem/S001/F000/CF_S001_F000_BLUE
