/*
 * Gives read access to two reward tables: one ties a reward group to a single main scenario, the
 * other to a percentage of the side scenarios in a casefile. Both point at a RewardGroupID and not
 * at a reward's own ID, so several rewards can hang on one row. Whether a reward is due is not
 * decided here.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tavi.MasterData;

/// <summary>The rewards of the story.</summary>
public sealed class ScenarioResultDataBase
{
    public enum eResultType
    {
        /// <summary>The full gauge.</summary>
        MaxReword = 0,

        /// <summary>A box on the way.</summary>
        MiddleReword = 1
    }

    /// <summary>
    /// The table spells its column RewordGroupID; the Column attribute ties that spelling to the
    /// property, so changing one side alone breaks the mapping.
    /// </summary>
    [Table("ScenarioResultData")]
    public sealed record ResultData(
        string ID, [Column("RewordGroupID"), Reference<RewardDataBase.RewardData>(
            Column = nameof(RewardDataBase.RewardData.RewardGroupID), Needed = true)] string RewardGroupID,
        [Reference<ScenarioDataBase.ScenarioItem>(Needed = true)] string ScenarioID, eResultType ResultType);

    /// <param name="Percent">How many of a casefile's side scenarios must have been played.</param>
    [Table("SubScenarioResultData")]
    public sealed record SubResultData(
        string ID, [Column("RewordGroupID"), Reference<RewardDataBase.RewardData>(
            Column = nameof(RewardDataBase.RewardData.RewardGroupID), Needed = true)] string RewardGroupID,
        int SeasonNum, [Column("CasefileNum")] int FileNum, int Percent, eResultType ResultType);

    public bool TryGetData(string id, [NotNullWhen(true)] out ResultData? resultData) =>
        DataBaseManager.Parameters.Table<ResultData>().TryFind(id, out resultData);

    public IReadOnlyList<ResultData> GetDataList() => DataBaseManager.Parameters.Table<ResultData>();

    /// <summary>
    /// Hands out the whole table, so picking a casefile's rows by SeasonNum and FileNum is left to
    /// the caller.
    /// </summary>
    public IReadOnlyList<SubResultData> GetSubDataList() => DataBaseManager.Parameters.Table<SubResultData>();
}
