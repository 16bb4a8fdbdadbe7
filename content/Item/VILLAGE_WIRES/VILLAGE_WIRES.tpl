// The wires of the village, and the window with a light behind which they end.
AreaDeployInfo TapCenter=-6.18,0.59 TapSize=1.4,1.4
/Picture
  SpriteRenderer Sprite=Item/Images/Wires
