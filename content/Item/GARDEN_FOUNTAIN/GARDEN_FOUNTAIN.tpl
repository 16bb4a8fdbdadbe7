AreaDeployInfo TapCenters=0,1.4 TapSizes=3,2.8
/Picture
  SpriteRenderer Sprite=Item/Images/Fountain
