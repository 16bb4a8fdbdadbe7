AreaDeployInfo TapCenter=0,1.4 TapSize=3,2.8
/Picture
  SpriteRenderer Sprite=Item/Images/Fountain
