// Honey runs together with honey beside it. Its ground never moves alone, or gaps would show.
SortingGroup
Animator Asset=Puzzle/Prefabs/Objects/Honey/Honey
JoiningCorners
/Ground
  /Corner0  at -0.27 0.27
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/HoneyEdge
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/HoneyEdge Puzzle/Images/Gimmick/HoneyVertical Puzzle/Images/Gimmick/HoneyHorizontal Puzzle/Images/Gimmick/HoneyInner Puzzle/Images/Gimmick/HoneyAll Puzzle/Images/Gimmick/HoneyOblique]
  /Corner1  at 0.27 0.27  scale -1 1
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/HoneyEdge
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/HoneyEdge Puzzle/Images/Gimmick/HoneyVertical Puzzle/Images/Gimmick/HoneyHorizontal Puzzle/Images/Gimmick/HoneyInner Puzzle/Images/Gimmick/HoneyAll Puzzle/Images/Gimmick/HoneyOblique]
  /Corner2  at -0.27 -0.27  scale 1 -1
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/HoneyLowLeftEdge
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/HoneyLowLeftEdge Puzzle/Images/Gimmick/HoneyVertical Puzzle/Images/Gimmick/HoneyLowLeftHorizontal Puzzle/Images/Gimmick/HoneyInner Puzzle/Images/Gimmick/HoneyAll Puzzle/Images/Gimmick/HoneyOblique]
  /Corner3  at 0.27 -0.27  scale -1 -1
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/HoneyLowRightEdge
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/HoneyLowRightEdge Puzzle/Images/Gimmick/HoneyVertical Puzzle/Images/Gimmick/HoneyLowRightHorizontal Puzzle/Images/Gimmick/HoneyInner Puzzle/Images/Gimmick/HoneyAll Puzzle/Images/Gimmick/HoneyOblique]
/Body
  /Variation
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/HoneyGloss1 Order=1
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/HoneyGloss1 Puzzle/Images/Gimmick/HoneyGloss2 Puzzle/Images/Gimmick/HoneyGloss3 Puzzle/Images/Gimmick/HoneyGloss4 Puzzle/Images/Gimmick/HoneyGloss5]
  /Comb
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/HoneyComb Order=2
  /Held  inactive
    Animator Asset=Puzzle/Prefabs/Objects/Honey/HoneyHeld
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/HoneyHeldBomb Order=3
    SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/HoneyHeldCracker Puzzle/Images/Gimmick/HoneyHeldBomb Puzzle/Images/Gimmick/HoneyHeldDynamite Puzzle/Images/Gimmick/HoneyHeldBarrel Puzzle/Images/Gimmick/HoneyHeldRainbowStar]
