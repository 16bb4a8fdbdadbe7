// The picnic basket: its fruit, and how many of them it still wants.
/Root
  Animator Asset=Puzzle/Prefabs/Objects/Sheet/MemoPad
  /Basket
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/Basket Order=1
  /Sprite_Piece  at 0 -0.26  scale 1.25
    SpriteRenderer Order=2
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/ChargeRed Puzzle/Images/Gimmick/ChargePurple Puzzle/Images/Gimmick/ChargeGreen Puzzle/Images/Gimmick/ChargeYellow Puzzle/Images/Gimmick/ChargeBlue Puzzle/Images/Gimmick/ChargePink]
  /Text_Number  at 0.5 -0.5
    Text Font=Fonts/Title Size=68 Style=Look/Outlined Color=paper Order=3
