using System.Globalization;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Storage;
using static Tavi.MasterData.EventDataBase;

namespace Tavi.Events;

/// <summary>A savings jar that is being filled, or waits to be emptied.</summary>
public sealed record BankRun(EventBankParameter State, EventScheduleParameter Schedule, FreeBankDetailsData Details)
{
    /// <summary>How much it holds, from the first day on.</summary>
    public IReadOnlyList<FreeBankSavingsDetailsData> Levels { get; } =
        DataBaseManager.Instance.EventDataBase.GetFreeBankSavingsData(Details.SavingsDataID);

    /// <summary>Coins that it can hold once all its levels are open.</summary>
    public int Most => Levels.Max(static level => level.LimitValue);

    /// <summary>Whoever comes by on another day makes room for more.</summary>
    public bool CanGrow => State.SavingsPrivateID != Levels[^1].ID && (Now.Date - StartDate).Days < Details.DaysToOverLimit;

    /// <summary>The day on which it began, by the calendar of wherever the player is.</summary>
    public DateTime StartDate => TimeUtility.ToLocal(Schedule.StartDateTime).Date;

    /// <summary>The midnight from which on it can be opened.</summary>
    public DateTime UnlockDate => Details.GetUnlockDate(StartDate, DataBaseManager.Instance.BankEventUnlockConditionDataBase);

    public bool IsReady => State.IsUnlock || Now >= UnlockDate;

    /// <summary>Its schedule has ended, or nobody came for the coins in time.</summary>
    public bool IsOver =>
        Schedule.EndDateTime < TimeManager.Instance.ServerUTCTime()
            || State is { IsUnlock: true, GetIsGetCoinLimit: true, GetCoinLimitTime: > 0 } && new DateTime(State.GetCoinLimitTime) < Now;

    static DateTime Now => TimeManager.Instance.ServerLocalTime();

    /// <summary>The largest level that so many days of play have opened.</summary>
    public FreeBankSavingsDetailsData? FindLevel() =>
        Levels.Where(static level => level.OverLimitConditions == OverLimitConditionType.OverDays)
            .Select(static level => (Level: level, Days: int.Parse(level.ConditionsValue, CultureInfo.InvariantCulture)))
            .Where(step => step.Days <= State.LoginDays).OrderBy(static step => step.Days).LastOrDefault().Level;
}
