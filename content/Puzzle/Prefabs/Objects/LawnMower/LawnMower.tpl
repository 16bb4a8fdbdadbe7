// Drawn driving up; code turns the body. The number says how many pieces it still wants, the gauge how full it is.
SortingGroup
/Root
  Animator Asset=Puzzle/Prefabs/Objects/LawnMower/LawnMower
  /Body
    /Arrow  at 0 0.62  scale 0.8
      SpriteRenderer Sprite=Puzzle/Images/Gimmick/LawnMowerArrow Order=1
    /Car
      SpriteRenderer Order=2
      SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/LawnMowerRed Puzzle/Images/Gimmick/LawnMowerPurple Puzzle/Images/Gimmick/LawnMowerGreen Puzzle/Images/Gimmick/LawnMowerYellow Puzzle/Images/Gimmick/LawnMowerBlue Puzzle/Images/Gimmick/LawnMowerPink]
  /Badge
    SpriteRenderer Order=3
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/ChargeRed Puzzle/Images/Gimmick/ChargePurple Puzzle/Images/Gimmick/ChargeGreen Puzzle/Images/Gimmick/ChargeYellow Puzzle/Images/Gimmick/ChargeBlue Puzzle/Images/Gimmick/ChargePink]
  /Tank  at -0.4 -0.3
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/LawnMowerTank Order=4
  /Sprite_Gauge  at -0.4 -0.26  scale 1 0
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/LawnMowerGauge Order=5
  /Text_Number  at 0.26 -0.3
    Text Font=Fonts/Title Size=40 Style=Look/Outlined Color=paper Order=6
