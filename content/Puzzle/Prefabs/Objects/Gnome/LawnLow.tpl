// A lower quarter of a cell with lawn: five shapes for each level.
SpriteRenderer Sprite=Puzzle/Images/Gimmick/Lawn1LowEdge
SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/Lawn1LowEdge Puzzle/Images/Gimmick/Lawn1Vertical Puzzle/Images/Gimmick/Lawn1LowHorizontal Puzzle/Images/Gimmick/Lawn1Inner Puzzle/Images/Gimmick/Lawn1All
    Puzzle/Images/Gimmick/Lawn2LowEdge Puzzle/Images/Gimmick/Lawn2Vertical Puzzle/Images/Gimmick/Lawn2LowHorizontal Puzzle/Images/Gimmick/Lawn2Inner Puzzle/Images/Gimmick/Lawn2All
    Puzzle/Images/Gimmick/Lawn3LowEdge Puzzle/Images/Gimmick/Lawn3Vertical Puzzle/Images/Gimmick/Lawn3LowHorizontal Puzzle/Images/Gimmick/Lawn3Inner Puzzle/Images/Gimmick/Lawn3All]
