// One of the hundred, in among the parsley.
AreaDeployInfo TapCenters=0,1 TapSizes=2.1,2.2 MarkPlace=0,2.4 HasShadow=no
/Picture
  SpriteRenderer Sprite=Item/Images/BlueThree
