/*
 * Finds a bank's conditions by their group; FreeBankDetailsData.GetUnlockDate takes the largest
 * number of days among them.
 */
namespace Tavi.MasterData;

/// <summary>What must be so for a bank to open.</summary>
public sealed class BankEventUnlockConditionDataBase
{
    public enum UnlockType
    {
        OverDays = 0, OverTime = 1, OverSavings = 2
    }

    /// <param name="Value">Days.</param>
    [Table("BankEventUnlockCondition")]
    public sealed record UnlockData(string ID, string GroupID, [Words("A")] UnlockType UnlockType, [Column("UnlockValue")] string Value);

    /// <summary>
    /// An unknown group gives an empty list, which GetUnlockDate counts as zero days.
    /// </summary>
    public IReadOnlyList<UnlockData> GetGroupData(string groupID) =>
        DataBaseManager.Parameters.Table<UnlockData>().Where(nameof(UnlockData.GroupID), groupID);
}
