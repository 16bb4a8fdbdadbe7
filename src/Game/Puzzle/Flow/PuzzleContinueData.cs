namespace Tavi.Puzzle;

/// <summary>The offers of a lost stage, one after the other; the last one stands from then on.</summary>
public sealed class PuzzleContinueData : IAsset
{
    public string Name { get; set; } = "";

    [Setting] public ContinueOffer[] Offers { get; set; } = [new()];
}

public sealed class ContinueOffer
{
    /// <summary>The price.</summary>
    [Setting] public int coin { get; set; } = 90;

    /// <summary>Moves, or seconds where time is the limit.</summary>
    [Setting] public int count { get; set; } = 5;

    [Setting] public int time { get; set; } = 15;

    [Setting] public ContinueItem[] items { get; set; } = [];
}
