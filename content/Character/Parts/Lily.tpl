base Character/Parts/Person
AreaDeployInfo Scale=0.42 MarkPlace=0,6.1 TapCenters=0,2.8 TapSizes=2.8,5.5 ShadowScale=1.5,1,1
@Figure/Legs
  SpriteRenderer Sprite=Character/People/Lily/Legs
@Figure/Head/Nod/Skull
  SpriteRenderer Sprite=Character/People/Lily/Head
@Figure/Head/Nod/Back
  SpriteRenderer Sprite=Character/People/Lily/Back
