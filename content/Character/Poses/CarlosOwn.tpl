base Character/Parts/Carlos
AreaDeployInfo TapCenters=[0,2.9 1.5,3.8] TapSizes=[2.9,5.8 1.6,1.4]
@Figure/Head  turn 3
@Figure/Arm  at 1.5 6.8
@Figure/Arm/Move
  SpriteRenderer Sprite=Character/People/Carlos/OwnArm
