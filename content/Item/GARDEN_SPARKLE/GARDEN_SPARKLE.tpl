// Something glitters in the grass: the object around it has the light.
AreaDeployInfo TapSizes=1.2,1.2 HasShadow=no
