namespace Tavi.Puzzle;

/// <summary>How the content of a cell may move.</summary>
[Flags]
public enum ActionFlag
{
    None = 0, CanDrop = 1, CanWarp = 2, All = 65535
}

/// <summary>What can be done to the content of a cell, and what it does to its neighbours.</summary>
[Flags]
public enum JudgeFlag
{
    None = 0,

    /// <summary>Locks the piece beneath.</summary>
    SealdPiece = 1,

    CanFlick = 2, CanMatch = 4, AffectExplosion = 8, AffectBlastSingle = 16, AffectBlastDouble = 32, AffectAdjacentMatch = 64,
    AffectAdjacentBlastSingle = 128, InfluenceAdjacent = 256, InfluenceGround = 512, AffectGnomeAppeared = 1024, TargetFireworks = 2048,
    CannotErodeHoney = 4096, CanAppearButterfly = 8192, CanReplaceButterfly = 16384, InvalidHelpItem = 32768, ThroughHelpItem = 65536,

    /// <summary>All but the last.</summary>
    All = 65535
}

/// <summary>What an object leaves of those beneath it.</summary>
[Flags]
public enum VisualFlag
{
    None = 0, EnableVisibleLowObject = 1, EnableAnimationLowObject = 2, All = 65535
}
