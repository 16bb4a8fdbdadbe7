// He has certainly not moved.
AreaDeployInfo TapCenters=0,1 TapSizes=1.4,2 MarkPlace=0,2.3 HasShadow=no
Animator Asset=Item/Gnome
/Picture
  SpriteRenderer Sprite=Item/Images/Gnome
