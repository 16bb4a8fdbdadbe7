using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>A match or special action under way.</summary>
public sealed class MatchParam(MatchType matchType, bool isManual)
{
    public MatchType MatchType { get; } = matchType;

    /// <summary>It is the player's own.</summary>
    public bool IsManual { get; } = isManual;

    public MatchColor MatchColor { get; init; }

    /// <summary>The cells of a match; the first is where its special piece goes.</summary>
    public List<BlockInfo> BlockInfoList { get; init; } = [];

    /// <summary>The cells that a special action hits; the first is its own.</summary>
    public List<ExplosionInfo> ExplosionInfoList { get; init; } = [];

    /// <summary>The chain that an explosion belongs to, and how deep in it.</summary>
    public int ExplosionID { get; init; }

    public int ExplosionLevel { get; init; }

    public MatchStep State { get; set; }

    /// <summary>Where a special piece appears.</summary>
    public BlockInfo? BombAppearBlockInfo { get; set; }

    /// <summary>That piece, until its cell is free.</summary>
    public GimmickObjectBase? NewBomb { get; set; }

    public List<BlockInfo> AdjacentBlockInfoList { get; } = [];

    /// <summary>Whose functions it waits for.</summary>
    public List<GimmickObjectBase> RequestedGimmicks { get; } = [];

    /// <summary>The cells that it empties.</summary>
    public List<BlockInfo> DisappearBlockInfoList { get; } = [];

    /// <summary>The ring that an explosion has reached.</summary>
    public int ExplosionOrder { get; set; }

    /// <summary>The middle of an explosion or shock wave.</summary>
    public Vector2 Position { get; set; }

    public float Radius { get; set; }

    public float Speed { get; set; }

    public float Timer { get; set; }
}

/// <summary>What a match or special action has come to. None goes through all of it.</summary>
public enum MatchStep
{
    Begins,

    /// <summary>Until nothing else moves.</summary>
    Waits,

    /// <summary>Its lasers are on their way.</summary>
    Aims,

    /// <summary>What they have reached is marked.</summary>
    Fires,

    /// <summary>From the cells hit first to those around.</summary>
    Spreads,

    /// <summary>Until all who go are gone, and their cells are empty.</summary>
    Clears,

    Ended
}
