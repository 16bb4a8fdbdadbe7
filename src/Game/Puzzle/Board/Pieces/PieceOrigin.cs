namespace Tavi.Puzzle;

/// <summary>How a cell came by its content.</summary>
public enum PieceOrigin
{
    /// <summary>The deal, and everything that has fallen since.</summary>
    None = 0,

    /// <summary>Placed by the stage.</summary>
    Initial = 1,

    Drop = 2, Match = 3, Skill = 4, Gimmick = 5
}
