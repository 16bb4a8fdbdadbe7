Animator Asset=Puzzle/Prefabs/Objects/Cake/EffectCakeMove
EffectBottleCapMove
/Picture
  SpriteRenderer Sprite=Puzzle/Images/Piece/Cake
  /Number  at 0 -0.3
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/CakeNumber1 Order=2
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/CakeNumber1 Puzzle/Images/Gimmick/CakeNumber2 Puzzle/Images/Gimmick/CakeNumber3 Puzzle/Images/Gimmick/CakeNumber4 Puzzle/Images/Gimmick/CakeNumber5 Puzzle/Images/Gimmick/CakeNumber6 Puzzle/Images/Gimmick/CakeNumber7 Puzzle/Images/Gimmick/CakeNumber8 Puzzle/Images/Gimmick/CakeNumber9]
/EffectCoinShine
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=3 Burst=14 Duration=0.05 Life=0.35,0.6 Speed=2.4,5 Size=0.25,0.5 Drag=3 Ring=0.3 Colors=[gold paper tulip] Glows
