base Item/Spot
AreaDeployInfo TapSize=1.7,1.7 MarkPlace=0,1.1
