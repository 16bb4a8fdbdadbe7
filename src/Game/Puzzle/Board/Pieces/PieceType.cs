namespace Tavi.Puzzle;

/// <summary>Everything that can lie on a cell as its piece.</summary>
public enum PieceType
{
    None = 0, Red = 1, Purple = 2, Green = 3, Yellow = 4, Blue = 5, Pink = 6, Cracker = 7, Bomb = 8, Dynamite = 9, Barrel = 10,
    RainbowBlast = 11, Acorn = 12, Lemonade = 13, Flower = 14, BottleCap = 15, HoneyPot = 16,
    Fireworks_Red = 17, Fireworks_Purple, Fireworks_Green, Fireworks_Yellow, Fireworks_Blue, Fireworks_Pink, Fireworks_Flower,
    Butterfly_Red = 24, Butterfly_Purple, Butterfly_Green, Butterfly_Yellow, Butterfly_Blue, Butterfly_Pink,
    PaperBag_Red = 30, PaperBag_Purple, PaperBag_Green, PaperBag_Yellow, PaperBag_Blue, PaperBag_Pink,
    Mud_Red = 36, Mud_Purple, Mud_Green, Mud_Yellow, Mud_Blue, Mud_Pink, Mud_Flower,
    JamJar = 43,

    /// <summary>No piece at all: marks a cell on which nothing may be placed.</summary>
    Fuka = 255
}
