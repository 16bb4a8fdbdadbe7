using Tavi.MasterData;
using Tavi.Online;
using Tavi.Storage;

namespace Tavi.Events;

/// <summary>The savings jar: while its event runs, it puts coins aside for those that players win.</summary>
public static class BankEventController
{
    static EventDataSaveParameter Events => ParameterManager.Instance.GameParameter.EventDataSaveParameter;

    /// <summary>Coins that the jar holds at most; 0 for none.</summary>
    public static int LimitValue =>
        Events.GetStartedBankEventData() is { } bank
            && DataBaseManager.Parameters.Table<EventDataBase.FreeBankSavingsDetailsData>().TryFind(bank.SavingsPrivateID, out var step)
            ? step.LimitValue
            : 0;

    /// <summary>
    /// Puts coins aside for some that were won. The answer is how many: none without the event, into a full jar, or into
    /// one that can be opened.
    /// </summary>
    public static int AddCoinNum(int won)
    {
        var tables = DataBaseManager.Instance;
        if (Events.GetStartedBankEventData() is not { } bank || !Events.TryGetEventScheduleParameter(bank.GetScheduleID, out var schedule)
            || schedule!.EndDateTime < TimeManager.Instance.CurrentUTCTime()
            || !tables.EventDataBase.TryGetFreeBankDetailsData(bank.GetID, out var details)
            || !details.CanCoinSavingsAfterUnlocked && details.IsUnlock(
                schedule.StartDateTime, TimeManager.Instance.CurrentLocalTime(), tables.BankEventUnlockConditionDataBase))
            return 0;
        var added = Math.Min(details.CoinRate * won, Math.Max(0, LimitValue - bank.SavingsCoinNum));
        Events.AddBankSavingsCoinNum(added);
        return added;
    }
}
