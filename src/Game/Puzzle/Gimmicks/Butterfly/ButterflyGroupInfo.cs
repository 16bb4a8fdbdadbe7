namespace Tavi.Puzzle;

/// <summary>One row of the stage's butterflies: at most one of them is on the board at a time.</summary>
public sealed class ButterflyGroupInfo(ButterflyGroupData data)
{
    public enum Step
    {
        Wait = 0, Appear = 1, Exchange = 2, Warp = 3
    }

    public ButterflyGroupData Data { get; } = data;

    /// <summary>The group's butterfly on the board.</summary>
    public ButterflyObject? Butterfly { get; set; }

    /// <summary>It has flown off the top; its container is still there.</summary>
    public bool IsGone { get; set; }

    /// <summary>Where it is or appears, and the cell above to which it climbs.</summary>
    public BlockInfo? From { get; set; }

    public BlockInfo? To { get; set; }

    /// <summary>The burrow that it climbs through.</summary>
    public WarpInfo? WarpInfo { get; set; }

    /// <summary>Moves until the next may appear.</summary>
    public int AppearWaitCount { get; set; } = data.startInterval;

    public Step State { get; set; }
}
