// Stands beside the skill gauge and plays along; the gauge's middle is its place.
Animator Asset=Puzzle/Prefabs/GaugeChar/GaugeChar
/Sprite_GaugeChar  at -1.78 -0.76  scale 0.7333
  SpriteRenderer
  SpriteVariationControl Sprites=[Puzzle/Images/Character/LilyCalm Puzzle/Images/Character/SasukeCalm Puzzle/Images/Character/JackCalm Puzzle/Images/Character/CarlosCalm Puzzle/Images/Character/OrmandCalm]
  /Blinking  inactive
    SpriteRenderer Order=1
    SpriteVariationControl Sprites=[Puzzle/Images/Character/LilyBlinking Puzzle/Images/Character/SasukeBlinking Puzzle/Images/Character/JackBlinking Puzzle/Images/Character/CarlosBlinking Puzzle/Images/Character/OrmandBlinking]
  /Glad  inactive
    SpriteRenderer Order=1
    SpriteVariationControl Sprites=[Puzzle/Images/Character/LilyGlad Puzzle/Images/Character/SasukeGlad Puzzle/Images/Character/JackGlad Puzzle/Images/Character/CarlosGlad Puzzle/Images/Character/OrmandGlad]
  /Worried  inactive
    SpriteRenderer Order=1
    SpriteVariationControl Sprites=[Puzzle/Images/Character/LilyWorried Puzzle/Images/Character/SasukeWorried Puzzle/Images/Character/JackWorried Puzzle/Images/Character/CarlosWorried Puzzle/Images/Character/OrmandWorried]
/Skill_Icon  at 0 1.32  scale 0.8
  SpriteRenderer Order=3
/Shine  at 0 1.32  inactive
  SpriteRenderer Sprite=Puzzle/Images/Effect/Glow Order=2 Color=amber-light Glows
