// What a continue brings besides moves.
size 118 118
Image TakesTouches=no
SpriteVariationControl Sprites=[Puzzle/Images/Piece/Bomb Puzzle/Images/Piece/Dynamite Puzzle/Images/Piece/Barrel Puzzle/Images/Piece/RainbowStar Puzzle/Images/UI/Hammer]
