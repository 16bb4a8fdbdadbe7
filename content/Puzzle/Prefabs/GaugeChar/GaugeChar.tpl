// Stands beside the skill gauge; the gauge's middle is its place.
Animator Asset=Puzzle/Prefabs/GaugeChar/GaugeChar
/Sprite_GaugeChar  at -1.75 -0.3  scale 0.5
  SpriteRenderer
  SpriteVariationControl Sprites=[Puzzle/Images/Character/Lily Puzzle/Images/Character/Sasuke Puzzle/Images/Character/Jack Puzzle/Images/Character/Carlos Puzzle/Images/Character/Ormand]
/Skill_Icon  at 0 1.32  scale 0.8
  SpriteRenderer Order=2
/Shine  at 0 1.32  inactive
  SpriteRenderer Sprite=Puzzle/Images/Effect/Glow Order=1 Color=amber-light Glows
