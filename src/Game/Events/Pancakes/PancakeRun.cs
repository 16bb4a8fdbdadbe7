using Tavi.MasterData;
using Tavi.Storage;

namespace Tavi.Events;

/// <summary>
/// Pancake days that are under way: a pancake for each stage that the player has won since they began, in the challenge too.
/// </summary>
public sealed record PancakeRun(EventPancakeParameter State, EventScheduleParameter Schedule, EventDataBase.PancakeDetailsData Details)
{
    public IReadOnlyList<PancakeEventRewardBoxDataBase.BoxData> Boxes { get; } =
        DataBaseManager.Instance.PancakeEventRewardBoxDataBase.GetGroupData(Details.RewardBoxGroupID);

    public int Count => Math.Clamp(
        ParameterManager.Instance.GetPuzzleStageNo() - State.GetStartPuzzleNum + State.ChallengeNum, 0, Details.GaugeMaxNum);

    public bool IsComplete => Count >= Boxes.Select(static box => box.MeterNum).DefaultIfEmpty().Max();

    /// <summary>The box that stands at that many pancakes.</summary>
    public PancakeEventRewardBoxDataBase.BoxData? BoxAt(int count) => Boxes.FirstOrDefault(box => box.MeterNum == count);
}
