base Character/Parts/Person
AreaDeployInfo Scale=0.4 MarkPlace=0,5.8 TapCenters=0,2.6 TapSizes=2.6,5.2 ShadowScale=1.5,1,1
@Figure/Legs
  SpriteRenderer Sprite=Character/People/Rosalind/Legs
@Figure/Head/Nod/Skull
  SpriteRenderer Sprite=Character/People/Rosalind/Head
