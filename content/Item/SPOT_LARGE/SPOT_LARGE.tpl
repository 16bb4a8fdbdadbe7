base Item/Spot
AreaDeployInfo TapSizes=3,2.6 MarkPlace=0,1.5
