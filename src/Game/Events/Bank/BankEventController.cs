using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Events;

/// <summary>
/// Ormand's savings jar: while it stands there, it puts coins aside for those that players win. It holds more with each day of play, and
/// opens on its day.
/// </summary>
public sealed class BankEventController() : EventBase(ePopupUIType.BankEvent, AdventureStartPopupPriority.BankEnvet)
{
    /// <summary>None without a jar, and while the tables do not know it.</summary>
    public static BankRun? Run =>
        Events.GetStartedBankEventData() is { } state
            && Events.TryGetEventScheduleParameter(state.GetScheduleID, out var schedule)
            && DataBaseManager.Instance.EventDataBase.TryGetFreeBankDetailsData(state.GetID, out var details)
            ? new(state, schedule!, details) : null;

    /// <summary>Coins that the jar holds at most; 0 for none.</summary>
    public static int LimitValue =>
        Events.GetStartedBankEventData() is { } bank
            && DataBaseManager.Parameters.Table<EventDataBase.FreeBankSavingsDetailsData>().TryFind(bank.SavingsPrivateID, out var level)
            ? level.LimitValue : 0;

    public override string? ScheduleID => Events.GetStartedBankEventData()?.GetScheduleID;

    public override bool IsEventStart => Run is not null;

    /// <summary>A jar that the player has seen open may stand there for ever.</summary>
    public override bool KeepsOthersWaiting => Run is { } run && (hasOpened || !run.State.IsUnlock);

    /// <summary>The jar has grown since its window was last open.</summary>
    public bool HasGrown { get; set; }

    /// <summary>Its day has come, and nobody has seen the lid jump off yet.</summary>
    bool hasOpened;

    public override void RecoveryEvent()
    {
        if (Run is not { } run)
            return;
        // Nobody comes home to an empty jar.
        if ((run.IsOver || run.IsReady && run.State.SavingsCoinNum == 0) && TimeManager.Instance.IsServerTimeKnown)
            End(run);
        else
        {
            UpdateSavingsParameter(run);
            CheckBankUnlock();
        }
    }

    /// <summary>A jar with coins in it makes way for none.</summary>
    public override bool StartEvent(EventDataBase.ScheduleData schedule)
    {
        if (!DataBaseManager.Instance.EventDataBase.TryGetFreeBankDetailsData(schedule.DetailsID, out var details)
            || Run is { } other && (other.State.SavingsCoinNum > 0 || details.PriorityNum <= other.Details.PriorityNum)
            || !details.CanLoop && Events.ContainsClearedScheduleIDList(schedule.ID))
            return false;
        // Who makes way may come again.
        if (Run is { } replaced)
            Events.EndSchedule(replaced.Schedule.GetID, isDone: false);
        Events.SetEventScheduleData(schedule.ID, TimeManager.Instance.ServerUTCTime(), schedule.EndDateTime);
        Events.SetBankEventData(details.ID, schedule.ID, 0, "", 0, isGetCoinLimit: details.GetCoinTimeMinute >= 0);
        if (Run is { } run)
        {
            PushNotificationManager.Instance.BankCanOpen((run.UnlockDate - run.StartDate).Days);
            UpdateSavingsParameter(run);
        }
        return true;
    }

    /// <summary>Counts the days of play, as many as have passed at most, until they bring nothing any more.</summary>
    public override void SetIsLogin()
    {
        if (Run is not { } run)
            return;
        var days = (TimeManager.Instance.ServerLocalTime().Date - run.StartDate).Days;
        if (days <= run.Details.DaysToOverLimit && run.State.LoginDays < days)
            run.State.LoginDays++;
        UpdateSavingsParameter(run);
    }

    void UpdateSavingsParameter(BankRun run)
    {
        if (run.FindLevel() is not { } level || level.ID == run.State.SavingsPrivateID)
            return;
        HasGrown = run.State.SavingsPrivateID.Length > 0;
        run.State.SavingsPrivateID = level.ID;
        HasNews = true;
    }

    /// <summary>Once it can be opened it stays so, whatever the clock says later.</summary>
    public void CheckBankUnlock()
    {
        if (Run is not { State.IsUnlock: false, IsReady: true } run)
            return;
        if (run.State.GetIsGetCoinLimit)
            Events.SetBankGetCoinLimitTime(TimeManager.Instance.ServerLocalTime().AddMinutes(run.Details.GetCoinTimeMinute));
        else
            Events.SetBankUnlock(true);
        PushNotificationManager.Instance.CancelBankCanOpen();
        HasNews = hasOpened = true;
    }

    /// <summary>True once after the jar's day has come: the lid jumps off.</summary>
    public bool TakeOpening()
    {
        var isNew = hasOpened;
        hasOpened = false;
        return isNew;
    }

    /// <summary>
    /// Puts coins aside for some that were won. The answer is how many: none without the event, into a full jar, or into
    /// one that can be opened.
    /// </summary>
    public static int AddCoinNum(int won)
    {
        if (Run is not { } run || run.IsReady && !run.Details.CanCoinSavingsAfterUnlocked)
            return 0;
        var added = Math.Clamp(LimitValue - run.State.SavingsCoinNum, 0, run.Details.CoinRate * won);
        run.State.SavingsCoinNum += added;
        return added;
    }

    /// <summary>
    /// Gives the player all that is in the jar, and takes the jar away, in one save. The answer is how much that was; none when it cannot
    /// be opened, or has been.
    /// </summary>
    public static int? DoUnlockAction()
    {
        if (Run is not { State.IsUnlock: true, IsOver: false } run)
            return null;
        var (player, coins) = (ParameterManager.Instance, run.State.SavingsCoinNum);
        Events.IncrementBankTotalUnlockNum();
        LogEventManager.Instance.SafeEventOpenLogEvent(
            run.State.GetID, run.State.ContinueNum, Events.GetEventPastDay(run.Schedule), coins,
            Events.GetBankTotalUnlockNum(), LimitValue);
        player.AddCoinNum(coins);
        InventoryLogManager.Instance.AddItemLog(
            ItemType.FreeCoin, coins, player.GameParameter.CoinParameter.FreeCoins, FluctuationType.BankEventReward, run.State.GetID);
        End(run);
        SaveDataManager.Instance.SaveInPlay();
        UserAttributeManager.Instance.UpdateUserAttributes();
        return coins;
    }

    static void End(BankRun run)
    {
        PushNotificationManager.Instance.CancelBankCanOpen();
        Events.ResetBankEventData();
        Events.EndSchedule(run.Schedule.GetID);
    }
}
