namespace Tavi.MasterData;

/// <summary>An item of which there are more or fewer.</summary>
/// <param name="FluctuationValue">How many; never negative.</param>
/// <param name="TotalValue">How many there are after the change.</param>
/// <param name="SaveCount">The first save that holds it.</param>
[Table("LogItem", CountsKeys = true)]
public sealed record LogItem(
    int ID, string SequenceID, int ItemID, int FluctuationValue, bool IsUp, long TotalValue, string Comment,
    string CreatedAt, int SaveCount);
