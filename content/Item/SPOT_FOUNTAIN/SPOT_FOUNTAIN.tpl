// The garden's fountain stands on the ground, and the spot with it.
base Item/Spot
AreaDeployInfo TapCenters=0,1.3 TapSizes=3,2.6 MarkPlace=0,3
@Glint  at 0 1.3
