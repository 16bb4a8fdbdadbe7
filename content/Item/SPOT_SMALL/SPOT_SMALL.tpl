base Item/Spot
AreaDeployInfo TapSizes=1.7,1.7 MarkPlace=0,1.1
