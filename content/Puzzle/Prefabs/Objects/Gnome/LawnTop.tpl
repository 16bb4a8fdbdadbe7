// An upper quarter of a cell with lawn: five shapes for each level.
SpriteRenderer Sprite=Puzzle/Images/Gimmick/Lawn1Edge
SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/Lawn1Edge Puzzle/Images/Gimmick/Lawn1Vertical Puzzle/Images/Gimmick/Lawn1Horizontal Puzzle/Images/Gimmick/Lawn1Inner Puzzle/Images/Gimmick/Lawn1All
    Puzzle/Images/Gimmick/Lawn2Edge Puzzle/Images/Gimmick/Lawn2Vertical Puzzle/Images/Gimmick/Lawn2Horizontal Puzzle/Images/Gimmick/Lawn2Inner Puzzle/Images/Gimmick/Lawn2All
    Puzzle/Images/Gimmick/Lawn3Edge Puzzle/Images/Gimmick/Lawn3Vertical Puzzle/Images/Gimmick/Lawn3Horizontal Puzzle/Images/Gimmick/Lawn3Inner Puzzle/Images/Gimmick/Lawn3All]
