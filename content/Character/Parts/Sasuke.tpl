base Character/Parts/Person
AreaDeployInfo Scale=0.35 MarkPlace=0,5.3 TapCenters=0,2.4 TapSizes=2.4,4.7 ShadowScale=1.5,1,1
@Figure/Legs
  SpriteRenderer Sprite=Character/People/Sasuke/Legs
@Figure/Head/Nod/Skull
  SpriteRenderer Sprite=Character/People/Sasuke/Head
@Figure/Head/Nod/Back  at 0.9 -0.8
  SpriteRenderer Sprite=Character/People/Sasuke/Back
