AreaDeployInfo TapCenter=0,1 TapSize=1.4,2
/Picture
  SpriteRenderer Sprite=Item/Images/Gnome
