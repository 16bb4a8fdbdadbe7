namespace Tavi.Puzzle;

/// <summary>What happened to a cell. Whoever raises events uses one over and over: nobody may keep it.</summary>
public sealed class GimmickBaseCallbackParameter
{
    public object? Object { get; set; }

    public BlockInfo BlockInfo { get; set; } = null!;

    public MatchColor MatchColor { get; set; }

    public bool IsMatchedManual { get; set; }

    /// <summary>Takes every level of the ground at once.</summary>
    public bool IsDamageAll { get; set; }

    public GimmickBaseCallbackParameter Reset(object? cause)
    {
        Object = cause;
        MatchColor = MatchColor.None;
        IsMatchedManual = IsDamageAll = false;
        return this;
    }
}
