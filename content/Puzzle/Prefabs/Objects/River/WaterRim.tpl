base Puzzle/Prefabs/Objects/Block/Block
// What shows of the ground around water, for each kind of bank.
BoardPicture Coloured=12
SpriteVariationControl Sprites=[Puzzle/Images/Board/WaterRimTop_L Puzzle/Images/Board/WaterRimBottom_L Puzzle/Images/Board/WaterRimLeft_L Puzzle/Images/Board/WaterRimRight_L
    Puzzle/Images/Board/WaterRimInside_LT Puzzle/Images/Board/WaterRimInside_RT Puzzle/Images/Board/WaterRimInside_LB Puzzle/Images/Board/WaterRimInside_RB
    Puzzle/Images/Board/WaterRimOutside_LT Puzzle/Images/Board/WaterRimOutside_RT Puzzle/Images/Board/WaterRimOutside_LB Puzzle/Images/Board/WaterRimOutside_RB]
