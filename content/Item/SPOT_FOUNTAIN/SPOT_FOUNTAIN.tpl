// The garden's fountain stands on the ground, and the spot with it.
base Item/Spot
AreaDeployInfo TapCenter=0,1.3 TapSize=3,2.6 MarkPlace=0,3
@Glint  at 0 1.3
