// Lets one see a special piece that it holds, once it is cracked.
SortingGroup
Animator Asset=Puzzle/Prefabs/Objects/Stone/Stone
/Body
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/Container_001_001
  /Held  inactive
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/Container_Bomb_001_001 Order=1
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/Container_Bomb_001_001 Puzzle/Images/Gimmick/Container_Bomb_001_002 Puzzle/Images/Gimmick/Container_Bomb_001_003 Puzzle/Images/Gimmick/Container_Bomb_001_004 Puzzle/Images/Gimmick/Container_piece_c001_001]
