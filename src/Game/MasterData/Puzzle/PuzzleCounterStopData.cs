using System.Diagnostics.CodeAnalysis;
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.MasterData;

/// <summary>The challenge for players who have reached the last stage: stages drawn by lot, and rewards for what they collect.</summary>
public sealed class PuzzleCounterStopData
{
    readonly Dictionary<string, CounterStopData> built = [];
    SqliteFile? builtFrom;

    /// <param name="EndTimeRemaining">Minutes from the start to the end.</param>
    /// <param name="LotteryGroup">For each stage of a run, the group from which it is drawn.</param>
    /// <param name="EXItemNum">How many of the item a won stage gives.</param>
    /// <param name="RewardData">Reward group and the count at which it is earned: "group/10".</param>
    /// <param name="WaitTime">Minutes between two rounds of a challenge without end.</param>
    [Table("PuzzleCounterStopData")]
    public sealed record Definition(
        string ID, int EndTimeRemaining, [Reference<GroupRow>(Column = nameof(GroupRow.GroupID), Needed = true)] string[] LotteryGroup,
        [Reference<EXItemDataBase.EXItem>(Needed = true)] string EXItemID, int EXItemNum,
        [Reference<RewardDataBase.RewardData>(Column = nameof(RewardDataBase.RewardData.RewardGroupID))] string[] RewardData, int WaitTime);

    /// <summary>A set of stages belongs to a group; one that is listed twice is drawn twice as often.</summary>
    [Table("PuzzleStageGroupData")]
    public sealed record GroupRow(
        int ID, [Reference<BindRow>(Column = nameof(BindRow.GroupID), Needed = true)] string PuzzleBindID, string GroupID);

    /// <summary>A stage belongs to a set.</summary>
    /// <param name="GroupID">The set.</param>
    [Table("PuzzleStageBindData")]
    public sealed record BindRow(int ID, [Words(Otherwise = (int)StageType.Max)] StageType PuzzleType, int PuzzleStageNum, string GroupID);

    /// <param name="LotteryGroup">One for each stage of a run.</param>
    public sealed record CounterStopData(
        string ID, int EndTimeRemaining, IReadOnlyList<StageGroupData> LotteryGroup,
        string EXItemID, int EXItemNum, IReadOnlyList<RewardData> RewardData, int WaitTime)
    {
        /// <summary>The count that ends a round.</summary>
        public int LastCollectedNum { get; } = RewardData.Select(static step => step.CollectedNum).DefaultIfEmpty(int.MinValue).Max();

        public int StageNum => LotteryGroup.Count;
    }

    public sealed record StageGroupData(string GroupID, IReadOnlyList<StageBindData> PuzzleStageBindData);

    public sealed record StageBindData(string BindID, IReadOnlyList<CounterStopStage> PuzzleStageData);

    /// <param name="CollectedNum">The count at which the step is reached.</param>
    public sealed record RewardData(int CollectedNum, IReadOnlyList<RewardDataBase.RewardData> RewardList);

    public bool TryGetData(string iD, [NotNullWhen(true)] out CounterStopData? data)
    {
        var file = DataBaseManager.Parameters;
        if (builtFrom != file)
            built.Clear();
        builtFrom = file;
        if (!built.TryGetValue(iD, out data) && file.Table<Definition>().TryFind(iD, out var row))
            built[iD] = data = Build(file, row);
        return data is not null;
    }

    /// <summary>The definition by which the next round goes: the one below it in the table, or the first.</summary>
    public static string FindNextID(string iD)
    {
        var rows = DataBaseManager.Parameters.Table<Definition>().Select(static row => row.ID).ToList();
        return rows[(rows.IndexOf(iD) + 1) % rows.Count];
    }

    /// <summary>
    /// Draws the stage for a position of the run, counted from 1. A group works like a bag: no set of stages comes twice
    /// until all have come.
    /// </summary>
    public static bool TryLotteryStageData(int stageNum, CounterStopData counterStopData, out CounterStopStage stageData)
    {
        // An update may have shortened the run.
        var group = counterStopData.LotteryGroup[(stageNum - 1) % counterStopData.StageNum];
        var state = ParameterManager.Instance.GameParameter.PuzzleCounterStopParameter;
        var drawn = state.GetSelectedBindID(group.GroupID) ?? [];
        var left = group.PuzzleStageBindData.Where(bind => !drawn.Contains(bind.BindID)).ToList();
        if (left.Count == 0)
        {
            // Half of them, those that came last, still stay away: or one could come twice in a row.
            var known = drawn.Where(id => group.PuzzleStageBindData.Any(bind => bind.BindID == id)).ToArray();
            var last = known[((known.Length + 1) / 2)..];
            state.ResetSelectedBindID(group.GroupID);
            foreach (var id in last)
                state.SetSelectedBindID(group.GroupID, id);
            left = [.. group.PuzzleStageBindData.Where(bind => !last.Contains(bind.BindID))];
        }
        var set = left[StaticFunctions.Random(0, left.Count)];
        state.SetSelectedBindID(group.GroupID, set.BindID);
        stageData = set.PuzzleStageData[StaticFunctions.Random(0, set.PuzzleStageData.Count)];
        return true;
    }

    static CounterStopData Build(SqliteFile file, Definition row)
    {
        // A group that stands at several positions of the run is one group, with one bag.
        var groups = row.LotteryGroup.Distinct().ToDictionary(static id => id, id => new StageGroupData(
            id, [.. file.Table<GroupRow>().Where(nameof(GroupRow.GroupID), id).Select(member => new StageBindData(
                member.PuzzleBindID,
                [.. file.Table<BindRow>().Where(nameof(BindRow.GroupID), member.PuzzleBindID).Select(static stage => new CounterStopStage
                {
                    PuzzleType = (int)stage.PuzzleType, PuzzleStageNum = stage.PuzzleStageNum
                })]))]));
        var rewards = row.RewardData.Select(static step => step.Split('/')).Select(static step =>
            new RewardData(int.Parse(step[1]), DataBaseManager.Instance.RewardDataBase.GetData(step[0])));
        return new CounterStopData(row.ID, row.EndTimeRemaining, [.. row.LotteryGroup.Select(id => groups[id])],
            row.EXItemID, row.EXItemNum, [.. rewards], row.WaitTime);
    }
}
