namespace Tavi.Puzzle;

/// <summary>What a match or a special action does.</summary>
public enum MatchType
{
    None = 0,

    /// <summary>Three in a row.</summary>
    Normal = 1,

    Cracker = 2, Bomb = 3, Dynamite = 4, Barrel = 5,

    /// <summary>Earns a special piece by chance.</summary>
    Random = 6,

    Explosion = 7, BlastSingle = 8, BlastDouble = 9, HelpSmash = 10, FullBreak = 11, StageLight = 12
}
