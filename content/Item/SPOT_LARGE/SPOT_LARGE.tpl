base Item/Spot
AreaDeployInfo TapSize=3,2.6 MarkPlace=0,1.5
