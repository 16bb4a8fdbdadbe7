using Tavi.MasterData;

namespace Tavi.Storage;

/// <summary>A reward that the last stage has earned in the challenge.</summary>
public sealed record TempCounterStopRewardPerformData(
    PuzzleCounterStopData.CounterStopData PuzzleCounterStopData, int NowStageNum, PuzzleCounterStopData.RewardData RewardData);
