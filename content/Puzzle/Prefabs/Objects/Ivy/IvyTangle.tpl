// Thick ivy holds its piece, and holds on to thick ivy beside it.
SortingGroup
Animator Asset=Puzzle/Prefabs/Objects/Ivy/IvyTangle
JoiningCorners
/Body
  /Variation
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/IvyTangle1
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/IvyTangle1 Puzzle/Images/Gimmick/IvyTangle2 Puzzle/Images/Gimmick/IvyTangle3 Puzzle/Images/Gimmick/IvyTangle4 Puzzle/Images/Gimmick/IvyTangle5]
/Ties
  /Corner0  at -0.27 0.27
    SpriteRenderer Order=1
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/IvyTieNone Puzzle/Images/Gimmick/IvyTieVertical Puzzle/Images/Gimmick/IvyTieHorizontal Puzzle/Images/Gimmick/IvyTieBoth Puzzle/Images/Gimmick/IvyTieBoth Puzzle/Images/Gimmick/IvyTieNone]
  /Corner1  at 0.27 0.27  scale -1 1
    SpriteRenderer Order=1
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/IvyTieNone Puzzle/Images/Gimmick/IvyTieVertical Puzzle/Images/Gimmick/IvyTieHorizontal Puzzle/Images/Gimmick/IvyTieBoth Puzzle/Images/Gimmick/IvyTieBoth Puzzle/Images/Gimmick/IvyTieNone]
  /Corner2  at -0.27 -0.27  scale 1 -1
    SpriteRenderer Order=1
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/IvyTieNone Puzzle/Images/Gimmick/IvyTieVertical Puzzle/Images/Gimmick/IvyTieHorizontal Puzzle/Images/Gimmick/IvyTieBoth Puzzle/Images/Gimmick/IvyTieBoth Puzzle/Images/Gimmick/IvyTieNone]
  /Corner3  at 0.27 -0.27  scale -1 -1
    SpriteRenderer Order=1
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/IvyTieNone Puzzle/Images/Gimmick/IvyTieVertical Puzzle/Images/Gimmick/IvyTieHorizontal Puzzle/Images/Gimmick/IvyTieBoth Puzzle/Images/Gimmick/IvyTieBoth Puzzle/Images/Gimmick/IvyTieNone]
