Animator Asset=Puzzle/Prefabs/Objects/ColorBox/EffectColorBoxOpen
AnimationEvent
/Sprite_BoxBtm
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/ColorBox_001_001
  SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/ColorBox_001_001 Puzzle/Images/Gimmick/ColorBox_002_001 Puzzle/Images/Gimmick/ColorBox_003_001 Puzzle/Images/Gimmick/ColorBox_004_001 Puzzle/Images/Gimmick/ColorBox_005_001 Puzzle/Images/Gimmick/ColorBox_006_001]
/Sprite_BoxTop  at 0 0.3
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/ColorBox_001_003
  SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/ColorBox_001_003 Puzzle/Images/Gimmick/ColorBox_002_003 Puzzle/Images/Gimmick/ColorBox_003_003 Puzzle/Images/Gimmick/ColorBox_004_003 Puzzle/Images/Gimmick/ColorBox_005_003 Puzzle/Images/Gimmick/ColorBox_006_003]
/Particle
  ParticleSystem Sprite=Puzzle/Images/Effect/Crumb Burst=18 Duration=0.05 Life=0.5,0.9 Speed=3,6.5 Size=0.12,0.24 Gravity=9 Drag=2 Tumbles Spin=-400,400 Ring=0.2 Colors=[strawberry lemon kiwi blueberries grapes tulip]
/Sparks
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=1 Burst=7 Duration=0.05 Life=0.3,0.6 Speed=1.5,3.4 Size=0.2,0.4 Drag=3 Colors=[gold paper] Glows
