using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Tavi.MasterData;

/// <summary>When events run, and what they are about. The remote configuration may change it at any time.</summary>
public sealed class EventDataBase
{
    /// <param name="StartDateTime">In UTC; the earliest time when nothing readable is written.</param>
    public sealed record ScheduleData(string ID, string DetailsID, string StartTriggerGroupID, DateTime StartDateTime, DateTime EndDateTime)
    {
        public const string DATE_FORMAT = "yyyy/MM/dd_HH:mm";

        internal static ScheduleData Of(EventScheduleData row) => new(
            row.ID, row.DetailsID, row.StartTriggerGroupID,
            Read(row.StartSchedule) ?? DateTime.MinValue, Read(row.EndSchedule) ?? DateTime.MaxValue);

        internal static DateTime? Read(string time) =>
            DateTime.TryParseExact(time, DATE_FORMAT, CultureInfo.InvariantCulture,
                DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var read)
                ? read : null;
    }

    [Flags]
    public enum LoopFlags
    {
        None = 0, Year = 1, Month = 2, Week = 4
    }

    /// <summary>An event in which won stages fill a gauge with pancakes.</summary>
    /// <param name="OpenTimeMinute">How long it is open once it has started.</param>
    [Table("PancakeEventDetailsData")]
    public sealed record PancakeDetailsData(
        string ID, [Column("OpenTime")] int OpenTimeMinute, [Column("IsLoopFlags"), Words("A", "B", "C")] LoopFlags LoopFlag,
        [Reference<CharacterDataBase.CharacterItem>] string CharaDataID, int GaugeMaxNum,
        [Column("RewardBoxDataGroupID"), Reference<PancakeEventRewardBoxDataBase.BoxData>(
            Column = nameof(PancakeEventRewardBoxDataBase.BoxData.GroupID), Needed = true)]
        string RewardBoxGroupID);

    /// <summary>An event in which a part of the coins that players win is put aside for them.</summary>
    /// <param name="CoinRate">Factor for the coins paid in.</param>
    /// <param name="GetCoinTimeMinute">How long the coins can be fetched.</param>
    [Table("FreeBankEventDetailsData")]
    public sealed record FreeBankDetailsData(
        string ID, [Text(Needed = true)] string TitleID,
        [Text(Needed = true)] string BeforeSentenceID, [Text(Needed = true)] string AfterSentenceID,
        [Text(Needed = true)] string InfoSentenceID, [Column("IsLoop")] bool CanLoop,
        [Column("IsCoinSavingsAfterUnlocked")] bool CanCoinSavingsAfterUnlocked, int CoinRate,
        [Reference<BankEventUnlockConditionDataBase.UnlockData>(Column = nameof(BankEventUnlockConditionDataBase.UnlockData.GroupID))]
        string UnlockConditionGroupID,
        [Column("GetCoinTime")] int GetCoinTimeMinute, [Column("Priority")] int PriorityNum, int DaysToOverLimit,
        [Reference<FreeBankSavingsDetailsData>(Column = nameof(FreeBankSavingsDetailsData.GroupID), Needed = true)] string SavingsDataID)
    {
        /// <summary>The day on which the bank can be opened: so many calendar days after the one on which it began.</summary>
        public DateTime GetUnlockDate(DateTime eventStartTime, BankEventUnlockConditionDataBase unlockConditionDataBase) =>
            eventStartTime.Date.AddDays(unlockConditionDataBase.GetGroupData(UnlockConditionGroupID)
                .Where(static condition => condition.UnlockType == BankEventUnlockConditionDataBase.UnlockType.OverDays)
                .Select(static condition => int.Parse(condition.Value, CultureInfo.InvariantCulture)).DefaultIfEmpty().Max());
    }

    public enum OverLimitConditionType
    {
        None = 0, OverDays = 1
    }

    /// <summary>How much a bank holds, and from when on.</summary>
    /// <param name="ConditionsValue">Days, for a step that begins later.</param>
    [Table("FreeBankSavingsDetailsData")]
    public sealed record FreeBankSavingsDetailsData(
        string ID, string GroupID, [Words("A", "B")] OverLimitConditionType OverLimitConditions, string ConditionsValue,
        [Text(Needed = true)] string SentenceID, int LimitValue);

    /// <summary>All schedules, with what the remote configuration says of them now.</summary>
    public List<ScheduleData> GetScheduleDataList()
    {
        var remote = DataBaseManager.Instance.Remote;
        return [.. DataBaseManager.Parameters.Table<EventScheduleData>()
            .Select(row => ScheduleData.Of(remote?.ChangeEventScheduleData(row) ?? row))];
    }

    public bool TryGetPancakeDetailsData(string key, [NotNullWhen(true)] out PancakeDetailsData? data)
    {
        if (DataBaseManager.Parameters.Table<PancakeDetailsData>().TryFind(key, out data))
            data = DataBaseManager.Instance.Remote?.ChangePancakeEventDetailsData(data) ?? data;
        return data is not null;
    }

    public bool TryGetFreeBankDetailsData(string key, [NotNullWhen(true)] out FreeBankDetailsData? data) =>
        DataBaseManager.Parameters.Table<FreeBankDetailsData>().TryFind(key, out data);

    /// <summary>The steps of a bank, in their order; none for an unknown group.</summary>
    public IReadOnlyList<FreeBankSavingsDetailsData> GetFreeBankSavingsData(string groupID) =>
        DataBaseManager.Parameters.Table<FreeBankSavingsDetailsData>().Where(nameof(FreeBankSavingsDetailsData.GroupID), groupID);
}
