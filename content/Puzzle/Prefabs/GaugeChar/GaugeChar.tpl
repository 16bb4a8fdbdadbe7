// Stands beside the skill gauge; the gauge's middle is its place.
Animator Asset=Puzzle/Prefabs/GaugeChar/GaugeChar
/Sprite_GaugeChar  at -1.78 -0.76  scale 0.55
  SpriteRenderer
  SpriteVariationControl Sprites=[Puzzle/Images/Character/LilyStanding Puzzle/Images/Character/SasukeStanding Puzzle/Images/Character/JackStanding Puzzle/Images/Character/CarlosStanding Puzzle/Images/Character/OrmandStanding]
/Skill_Icon  at 0 1.32  scale 0.8
  SpriteRenderer Order=2
/Shine  at 0 1.32  inactive
  SpriteRenderer Sprite=Puzzle/Images/Effect/Glow Order=1 Color=amber-light Glows
