namespace Tavi.Puzzle;

/// <summary>One target of a special action.</summary>
public sealed class ExplosionInfo(BlockInfo blockInfo, int order = 0, bool isVibration = false)
{
    /// <summary>Some actions forget the cell once it has been hit.</summary>
    public BlockInfo? BlockInfo { get; set; } = blockInfo;

    /// <summary>The ring of an explosion that reaches it.</summary>
    public int Order { get; } = order;

    /// <summary>The cell only shakes.</summary>
    public bool IsVibration { get; } = isVibration;

    public bool IsDone { get; set; }

    /// <summary>For a cell of a match that a blast took in, what the match earns.</summary>
    public MatchType MatchType { get; set; }
}
