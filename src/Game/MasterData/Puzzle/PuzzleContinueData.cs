using Tavi.Puzzle;

namespace Tavi.MasterData;

/// <summary>What it costs to play on after a lost stage, and what one gets. The last row stands for all further times.</summary>
/// <param name="count">Moves.</param>
/// <param name="time">Seconds, where time is the limit.</param>
[Table("PuzzleContinueData")]
public sealed record PuzzleContinueData(
    int ID, int coin, int count, int time, [Words(Otherwise = -1)] ContinueItem item1, [Words(Otherwise = -1)] ContinueItem item2, [Words(Otherwise = -1)] ContinueItem item3);
