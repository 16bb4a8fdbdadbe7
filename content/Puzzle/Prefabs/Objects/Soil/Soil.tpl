// Earth. Its edges come and go with the earth beside it.
/Parts
  /00
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/SoilBody Order=0
  /01
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/SoilTop Order=1
  /02
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/SoilBottom Order=1
  /03
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/SoilLeft Order=1
  /04
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/SoilRight Order=1
  /05
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/SoilTopLeft Order=2
  /06
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/SoilTopRight Order=2
  /07
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/SoilBottomLeft Order=2
  /08
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/SoilBottomRight Order=2
  /09
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/SoilCorner_LeftTop Order=2
  /10
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/SoilCorner_LeftBottom Order=2
  /11
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/SoilCorner_RightTop Order=2
  /12
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/SoilCorner_RightBottom Order=2
/Stones
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/SoilStones Order=3
/Emerald_0  inactive
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/BuriedEmeraldSmall Order=4
  Animator Asset=Puzzle/Prefabs/Objects/Soil/Buried
/Emerald_1  inactive
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/BuriedEmeraldLarge Order=4
  Animator Asset=Puzzle/Prefabs/Objects/Soil/Buried
/Burial  inactive
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/BurialRed Order=4
  SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/BurialRed Puzzle/Images/Gimmick/BurialPurple Puzzle/Images/Gimmick/BurialGreen Puzzle/Images/Gimmick/BurialYellow Puzzle/Images/Gimmick/BurialBlue Puzzle/Images/Gimmick/BurialPink Puzzle/Images/Gimmick/BurialCracker Puzzle/Images/Gimmick/BurialBomb Puzzle/Images/Gimmick/BurialDynamite Puzzle/Images/Gimmick/BurialBarrel Puzzle/Images/Gimmick/BurialRainbowStar Puzzle/Images/Gimmick/BurialAcorn Puzzle/Images/Gimmick/BurialCake]
  Animator Asset=Puzzle/Prefabs/Objects/Soil/Buried
/Rock_0  inactive
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/SoilRock0 Order=5
/Rock_1  inactive
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/SoilRock1 Order=5
/Crack  inactive
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/SoilCrack Order=6
  Animator Asset=Puzzle/Prefabs/Objects/Soil/Crack
