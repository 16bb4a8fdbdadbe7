each level: 1 2 3; order: 0 1 2
// One level of lawn. It closes up with lawn beside it that is as high.
JoiningCorners
/Corner0  at -0.27 0.27
  SpriteRenderer Order={order}
  SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/Lawn{level}Edge Puzzle/Images/Gimmick/Lawn{level}Vertical Puzzle/Images/Gimmick/Lawn{level}Horizontal Puzzle/Images/Gimmick/Lawn{level}Inner Puzzle/Images/Gimmick/Lawn{level}All Puzzle/Images/Gimmick/Lawn{level}Oblique]
/Corner1  at 0.27 0.27  scale -1 1
  SpriteRenderer Order={order}
  SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/Lawn{level}Edge Puzzle/Images/Gimmick/Lawn{level}Vertical Puzzle/Images/Gimmick/Lawn{level}Horizontal Puzzle/Images/Gimmick/Lawn{level}Inner Puzzle/Images/Gimmick/Lawn{level}All Puzzle/Images/Gimmick/Lawn{level}Oblique]
/Corner2  at -0.27 -0.27  scale 1 -1
  SpriteRenderer Order={order}
  SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/Lawn{level}LowEdge Puzzle/Images/Gimmick/Lawn{level}Vertical Puzzle/Images/Gimmick/Lawn{level}LowHorizontal Puzzle/Images/Gimmick/Lawn{level}Inner Puzzle/Images/Gimmick/Lawn{level}All Puzzle/Images/Gimmick/Lawn{level}LowOblique]
/Corner3  at 0.27 -0.27  scale -1 -1
  SpriteRenderer Order={order}
  SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/Lawn{level}LowEdge Puzzle/Images/Gimmick/Lawn{level}Vertical Puzzle/Images/Gimmick/Lawn{level}LowHorizontal Puzzle/Images/Gimmick/Lawn{level}Inner Puzzle/Images/Gimmick/Lawn{level}All Puzzle/Images/Gimmick/Lawn{level}LowOblique]
