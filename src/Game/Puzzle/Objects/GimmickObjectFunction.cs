using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>What the content of a cell can be busy with, one at a time.</summary>
public enum GimmickObjectFunction
{
    None = 0, Signal = 1, Move = 2, Turn = 3, Drop = 4, Flow = 5, Warp = 6, Reaction = 7, Disappear = 8, DisappearMud = 9,
    DisappearExplosion = 10, DisappearBlastSingle = 11, DisappearBlastDouble = 12, DisappearAdjacentMatch = 13, MoveBomb = 14,
    AppearBomb = 15, Explosion = 16, Shuffle = 17, Blast = 18, SoilCrack = 19, ButterflyMove = 20, ButterflyDamage = 21,
    StageLightExplosion = 22, FrogAppear = 23, FrogLevelUp = 24, FrogMove = 25, FrogDisappear = 26, LeafBagExplosion = 27,
    Number = 28
}

/// <summary>What a function is given. Each reads its own few values and leaves the others.</summary>
public readonly record struct FunctionArgs
{
    /// <summary>The cell that it leads to.</summary>
    public BlockInfo? Cell { get; init; }

    /// <summary>The cells on the way of a fall, the last one for landing.</summary>
    public List<BlockInfo>? Route { get; init; }

    /// <summary>A new piece enters the board.</summary>
    public bool IsNew { get; init; }

    /// <summary>The piece offers itself to the stage's goals when it goes.</summary>
    public bool Collects { get; init; }

    /// <summary>The middle of what hits it.</summary>
    public Vector2 Center { get; init; }

    public float Delay { get; init; }

    public float Speed { get; init; }

    public FlickDir Direction { get; init; }

    public PieceType PieceType { get; init; }
}
