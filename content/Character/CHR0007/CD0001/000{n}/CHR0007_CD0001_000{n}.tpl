each n: 0 1; voice: 1 2
// The other Lily from behind: 0 with the telephone on her ears, 1 without it.
AreaDeployInfo Scale=0.41 MarkPlace=0,6 TapCenters=0,2.7 TapSizes=2.8,5.4 ShadowScale=1.5,1,1
SortingGroup
Animator Asset=Character/Parts/Wren
CharacterPatternController Voice=Sound/Voice/Talk/Wren{voice}
/Figure
  /Body  at 0 7.8
    SpriteRenderer Sprite=Character/People/Wren/Body Order=1
  /Arm  at 1.36 6.5
    /Move
      SpriteRenderer Sprite=Character/People/Wren/Arm{n} Order=2
  /Shawl  at 0 7.8
    SpriteRenderer Sprite=Character/People/Wren/Shawl Order=3
  /Head  at 0 7.8
    /Nod
      SpriteRenderer Sprite=Character/People/Wren/Back{n} Order=4
