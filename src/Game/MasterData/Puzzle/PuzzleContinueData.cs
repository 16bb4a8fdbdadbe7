namespace Tavi.MasterData;

/// <summary>What it costs to play on after a lost stage, and what one gets. The last row stands for all further times.</summary>
/// <param name="count">Moves.</param>
/// <param name="time">Seconds, where time is the limit.</param>
[Table("PuzzleContinueData")]
public sealed record PuzzleContinueData(
    int ID, int coin, int count, int time, [Words(Otherwise = -1)] ContinueItem item1,
    [Words(Otherwise = -1)] ContinueItem item2, [Words(Otherwise = -1)] ContinueItem item3)
{
    /// <summary>The offer that costs nothing.</summary>
    public static readonly PuzzleContinueData Free = new(0, 0, 5, 15, ContinueItem.None, ContinueItem.None, ContinueItem.None);

    /// <summary>Players are offered to go on.</summary>
    public static bool Exists => DataBaseManager.Parameters.Table<PuzzleContinueData>().Count > 0;

    public ContinueItem[] Items => [item1, item2, item3];

    /// <param name="times">How often the player has gone on already.</param>
    public static PuzzleContinueData Get(int times)
    {
        var offers = DataBaseManager.Parameters.Table<PuzzleContinueData>();
        return offers[Math.Min(times, offers.Count - 1)];
    }
}
