// Something that is painted into the picture: a place to touch, which answers with a glint.
AreaDeployInfo HasShadow=no
Animator Asset=Item/Spot
/Glint  inactive
  SortingGroup Order=61
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Burst=7 Duration=0.05 Life=0.3,0.6 Speed=1,3 Size=0.15,0.35 Drag=2.4 Colors=[gold paper] Glows
