namespace Tavi.MasterData;

/// <summary>The boxes along a pancake gauge.</summary>
public sealed class PancakeEventRewardBoxDataBase
{
    /// <param name="KeyWord">The box's look, by the word that its template knows it by.</param>
    /// <param name="MeterNum">Where on the gauge it stands.</param>
    [Table("PancakeRewardBoxData")]
    public sealed record BoxData(
        string ID, string GroupID, [Column("ColorType")] string KeyWord, [Column("MeterValue")] int MeterNum,
        [Column("RewardGroupID"), Reference<RewardDataBase.RewardData>(
            Column = nameof(RewardDataBase.RewardData.RewardGroupID), Needed = true)]
        string RewardDataGroupID);

    public IReadOnlyList<BoxData> GetGroupData(string groupID) =>
        DataBaseManager.Parameters.Table<BoxData>().Where(nameof(BoxData.GroupID), groupID);
}
