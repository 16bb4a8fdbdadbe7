using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>What hits the content of a cell. Whoever raises hits uses one over and over: nobody may keep it.</summary>
public sealed class GimmickObjectCallbackParameter
{
    /// <summary>What the hit is part of.</summary>
    public object? Object { get; set; }

    public MatchColor MatchColor { get; set; }

    /// <summary>The player's own move caused it.</summary>
    public bool IsMatchedManual { get; set; }

    /// <summary>The special piece that the match makes, and where.</summary>
    public PieceType BombPieceType { get; set; }

    public BlockInfo? BombBlockInfo { get; set; }

    /// <summary>The middle of an explosion or blast.</summary>
    public Vector2 CenterPosition { get; set; }

    /// <summary>The chain that an explosion belongs to; below 0 a new one begins.</summary>
    public int ExplosionID { get; set; }

    public int ExplosionLevel { get; set; }

    /// <summary>The match holds mud.</summary>
    public bool IsExistMud { get; set; }

    /// <summary>Set by an object that begins to disappear.</summary>
    public bool IsRequestedDisappear { get; set; }

    public GimmickObjectCallbackParameter Reset(object? cause)
    {
        Object = cause;
        MatchColor = MatchColor.None;
        IsMatchedManual = IsExistMud = IsRequestedDisappear = false;
        BombBlockInfo = null;
        CenterPosition = Vector2.Zero;
        ExplosionID = ExplosionLevel = 0;
        return this;
    }
}
