using Tavi.Framework;

namespace Tavi.Storage;

/// <summary>
/// The limited-time events: schedules that have started or were cleared, and the one pancake and the one bank event that may run.
/// What changes a running event does nothing when there is none.
/// </summary>
public sealed class EventDataSaveParameter
{
    [Saved] Dictionary<string, EventScheduleParameter> startedEventData = [];
    [Saved] EventPancakeParameter? startedPancakeEvent;
    [Saved] EventBankParameter? startedBankEvent;
    [Saved] int bankTotalUnlockNum;
    [Saved("ClearedScheduleIDList")] List<string> clearedSchedules = [];

    public void SetEventScheduleData(string scheduleID, DateTime startDateTime, DateTime endTime)
    {
        var schedule = new EventScheduleParameter();
        schedule.SetParameter(scheduleID, startDateTime, endTime);
        startedEventData[scheduleID] = schedule;
    }

    public bool TryGetEventScheduleParameter(string iD, out EventScheduleParameter? schedule) =>
        startedEventData.TryGetValue(iD, out schedule);

    /// <summary>Days of the device's calendar since the schedule began; -1 for none.</summary>
    public int GetEventPastDay(EventScheduleParameter? schedule) =>
        schedule is null ? -1 : (TimeManager.Instance.CurrentLocalTime().Date - TimeUtility.ToLocal(schedule.StartDateTime).Date).Days;

    /// <summary>No event has begun later than now.</summary>
    public void Follow(DateTime now)
    {
        foreach (var schedule in startedEventData.Values)
            if (schedule.StartDateTime > now)
                schedule.BeginNow(now);
    }

    /// <summary>The run of a schedule is over.</summary>
    /// <param name="isDone">It does not come again, unless it does so each time.</param>
    public void EndSchedule(string id, bool isDone = true)
    {
        startedEventData.Remove(id);
        if (isDone && !ContainsClearedScheduleIDList(id))
            clearedSchedules.Add(id);
    }

    public bool ContainsClearedScheduleIDList(string value) => clearedSchedules.Contains(value);

    // ---- the pancake event

    public void SetPancakeEventData(string iD, string scheduleID, int startPuzzleNum)
    {
        startedPancakeEvent = new EventPancakeParameter();
        startedPancakeEvent.SetParameter(iD, scheduleID, startPuzzleNum, 0, 0);
    }

    public void ResetPancakeEventData() => startedPancakeEvent = null;

    public EventPancakeParameter? GetStartedPancakeEventData() => startedPancakeEvent;

    public void IncrementPancakeContinueNum() => startedPancakeEvent?.ContinueNum += 1;

    public void IncrementPancakeChallengeNum() => startedPancakeEvent?.ChallengeNum += 1;

    public void SetPancakeNowGaugeNum(int setNum) => startedPancakeEvent?.NowGaugeNum = setNum;

    // ---- the bank event

    public void SetBankEventData(
        string iD, string scheduleID, int loginDays, string savingsPrivateID, int savingsCoinNum, bool isGetCoinLimit)
    {
        startedBankEvent = new EventBankParameter();
        startedBankEvent.SetParameter(iD, scheduleID, loginDays, savingsPrivateID, savingsCoinNum, isGetCoinLimit, false, 0, 0);
    }

    public void ResetBankEventData() => startedBankEvent = null;

    public EventBankParameter? GetStartedBankEventData() => startedBankEvent;

    public void SetBankSavingsCoinNum(int coins) => startedBankEvent?.SavingsCoinNum = coins;

    public bool IsBankUnlock() => startedBankEvent is { IsUnlock: true };

    public void SetBankUnlock(bool isUnlock) => startedBankEvent?.IsUnlock = isUnlock;

    /// <summary>Sets until when the coins can be taken, and unlocks the bank.</summary>
    public void SetBankGetCoinLimitTime(DateTime time)
    {
        startedBankEvent?.GetCoinLimitTime = time.Ticks;
        SetBankUnlock(true);
    }

    public void IncrementBankContinueNum() => startedBankEvent?.ContinueNum += 1;

    public void IncrementBankStageClearCount() => startedBankEvent?.StageClearCount += 1;

    public void IncrementBankTotalUnlockNum() => bankTotalUnlockNum++;

    public int GetBankTotalUnlockNum() => bankTotalUnlockNum;
}
