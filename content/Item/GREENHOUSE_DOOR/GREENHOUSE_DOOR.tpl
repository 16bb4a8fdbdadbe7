// Behind it Jack keeps his work. The light flickers: somebody is in there.
AreaDeployInfo TapCenters=0,2.4 TapSizes=2.8,4.9 MarkPlace=0,5.5 HasShadow=no
Animator Asset=Item/Door
/Picture
  SpriteRenderer Sprite=Item/Images/Tomorrow
