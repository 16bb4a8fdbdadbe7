namespace Tavi.Puzzle;

/// <summary>The special pieces that a match can earn.</summary>
public enum BombType
{
    None = 0, Cracker = 1, Bomb = 2, Dynamite = 3, Barrel = 4, RainbowBlast = 5
}
