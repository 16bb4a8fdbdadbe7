base Character/Parts/Person
AreaDeployInfo Scale=0.445 MarkPlace=0,6.5 TapCenters=0,3.0 TapSizes=3.0,5.9 ShadowScale=1.5,1,1
@Figure/Legs
  SpriteRenderer Sprite=Character/People/Jack/Legs
@Figure/Head/Nod/Skull
  SpriteRenderer Sprite=Character/People/Jack/Head
