// A present that only matches of its colour open from the side.
SortingGroup
Animator Asset=Puzzle/Prefabs/Objects/ColorBox/ColorBox
/Body
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/ColorBox_001_002
  SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/ColorBox_001_002 Puzzle/Images/Gimmick/ColorBox_002_002 Puzzle/Images/Gimmick/ColorBox_003_002 Puzzle/Images/Gimmick/ColorBox_004_002 Puzzle/Images/Gimmick/ColorBox_005_002 Puzzle/Images/Gimmick/ColorBox_006_002]
  /Bands
    SpriteRenderer Order=1
