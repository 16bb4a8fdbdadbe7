base Character/Parts/Person
AreaDeployInfo Scale=0.42 MarkPlace=0,5.6 TapCenters=0,2.5 TapSizes=2.5,5.0 ShadowScale=1.5,1,1
@Figure/Legs
  SpriteRenderer Sprite=Character/People/Ormand/Legs
@Figure/Head/Nod/Skull
  SpriteRenderer Sprite=Character/People/Ormand/Head
