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

    /// <summary>The player may swap it.</summary>
    CanFlick = 2,

    /// <summary>It matches, or lets the piece beneath match.</summary>
    CanMatch = 4,

    /// <summary>Explosions hit it.</summary>
    AffectExplosion = 8,

    /// <summary>A rainbow star hits it with all others of its colour.</summary>
    AffectBlastSingle = 16,

    /// <summary>The wave of two rainbow stars hits it.</summary>
    AffectBlastDouble = 32,

    /// <summary>A match beside it hits it.</summary>
    AffectAdjacentMatch = 64,

    /// <summary>What a rainbow star takes beside it hits it.</summary>
    AffectAdjacentBlastSingle = 128,

    /// <summary>When it goes, it hits what lies beside it.</summary>
    InfluenceAdjacent = 256,

    /// <summary>Whatever hits it also hits the ground beneath: lawn, grass, ivy.</summary>
    InfluenceGround = 512,

    /// <summary>A gnome that comes out beneath takes it along.</summary>
    AffectGnomeAppeared = 1024,

    /// <summary>Rockets may aim at it.</summary>
    TargetFireworks = 2048,

    /// <summary>Honey does not run over it.</summary>
    CannotErodeHoney = 4096,

    /// <summary>A butterfly may take its place when it appears.</summary>
    CanAppearButterfly = 8192,

    /// <summary>A climbing butterfly may change places with it.</summary>
    CanReplaceButterfly = 16384,

    /// <summary>The hammer does nothing there.</summary>
    InvalidHelpItem = 32768,

    /// <summary>The hammer only reaches the ground beneath.</summary>
    ThroughHelpItem = 65536,

    /// <summary>All but the last.</summary>
    All = 65535
}

/// <summary>What an object leaves of those beneath it.</summary>
[Flags]
public enum VisualFlag
{
    None = 0, EnableVisibleLowObject = 1, EnableAnimationLowObject = 2, All = 65535
}
