namespace Tavi.MasterData;

/// <summary>Paid coins that were spent.</summary>
/// <param name="Comment">What for; "Head" in a row that only carries its sequence id.</param>
/// <param name="CreatedAt">In UTC, as the server writes it.</param>
/// <param name="SaveCount">The first save that holds it.</param>
[Table("LogCoin", CountsKeys = true)]
public sealed record LogCoin(int ID, string SequenceID, int ConsumeMoney, string Comment, string CreatedAt, int SaveCount);
