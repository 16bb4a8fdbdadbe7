base Character/Parts/Person
AreaDeployInfo Scale=0.455 MarkPlace=0,6.4 TapCenters=0,2.9 TapSizes=2.9,5.8 ShadowScale=1.5,1,1
@Figure/Legs
  SpriteRenderer Sprite=Character/People/Carlos/Legs
@Figure/Head/Nod/Skull
  SpriteRenderer Sprite=Character/People/Carlos/Head
