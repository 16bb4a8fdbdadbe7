namespace Tavi.Puzzle;

/// <summary>One end of a burrow, in its cell.</summary>
public sealed class WarpInfo(BlockInfo blockInfo, bool isWayIn, int number)
{
    public enum Step
    {
        Normal = 0, Warp = 1, Swap = 2
    }

    public BlockInfo BlockInfo { get; } = blockInfo;

    /// <summary>Things sink here; otherwise they come out.</summary>
    public bool IsWayIn { get; } = isWayIn;

    /// <summary>Of the pair, from 1.</summary>
    public int Number { get; } = number;

    /// <summary>The other end.</summary>
    public WarpInfo? Partner { get; set; }

    public WarpBehaviour Burrow { get; set; } = null!;

    /// <summary>What the pair is busy with; the way out knows it.</summary>
    public Step State { get; set; }

    /// <summary>How much has come out since the last move.</summary>
    public int Passed { get; set; }

    /// <summary>Somebody wants the two cells to change their contents; asked of the way out, and taken back once it is done.</summary>
    public bool IsRequestSwap { get; set; }
}
