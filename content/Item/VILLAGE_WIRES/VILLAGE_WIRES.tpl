// The wires of the village, and the window with a light behind which they end. Whoever touches the wren on the mast hears about them.
AreaDeployInfo TapCenters=-6.18,2.3 TapSizes=1.7,1.9
/Picture
  SpriteRenderer Sprite=Item/Images/Wires
