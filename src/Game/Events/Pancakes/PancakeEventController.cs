using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Events;

/// <summary>
/// Carlos's pancake days: for a time of their own, players get a pancake for each new stage that they win, and boxes on the way.
/// </summary>
public sealed class PancakeEventController() : EventBase(ePopupUIType.PancakeEvent, AdventureStartPopupPriority.PancakeEvent)
{
    const int OneDay = 86400;

    static ParameterManager Player => ParameterManager.Instance;

    /// <summary>None without a run, and while the tables do not know it.</summary>
    public static PancakeRun? Run =>
        Events.GetStartedPancakeEventData() is { } state
            && Events.TryGetEventScheduleParameter(state.GetScheduleID, out var schedule)
            && DataBaseManager.Instance.EventDataBase.TryGetPancakeDetailsData(state.GetID, out var details)
            ? new(state, schedule!, details) : null;

    /// <summary>The run to which the stage belongs that has just been won.</summary>
    public static PancakeRun? WonRun =>
        Player.GameParameter.PuzzleResultParameter is var result
            && result is { PuzzleType: PuzzleType.Normal or PuzzleType.CounterStop, ResultType: ResultType.Success } ? Run : null;

    public override string? ScheduleID => Events.GetStartedPancakeEventData()?.GetScheduleID;

    public override bool IsEventStart =>
        Run is { } run && (!TimeManager.Instance.IsServerTimeKnown || TimeManager.Instance.ServerUTCTime() < run.Schedule.EndDateTime);

    public override void RecoveryEvent()
    {
        if (Run is not { } run)
            return;
        var passed = TimeManager.Instance.IsServerTimeKnown
            ? TimeManager.Instance.ServerUTCTime() - run.Schedule.EndDateTime : TimeSpan.Zero;
        if (passed <= TimeSpan.Zero && !run.IsComplete)
            return;
        if (!run.IsComplete)
            LogEventManager.Instance.PancakeEventResultLogEvent(run.State.GetID, false, run.Count, Events.GetEventPastDay(run.Schedule));
        PushNotificationManager.Instance.CancelPancakeOneDayRemaining();
        Events.ResetPancakeEventData();
        // Somebody who was away for so long, or whose clock was behind, has had nothing of them: they may come again.
        Events.EndSchedule(run.Schedule.GetID, isDone: run.IsComplete || passed < ClockChange.LongestPause);
    }

    /// <summary>
    /// One run at a time, each schedule once, and only with enough stages left for the whole pile, or with the challenge.
    /// </summary>
    public override bool StartEvent(EventDataBase.ScheduleData schedule)
    {
        var (stage, needed) = (Player.GetPuzzleStageNo(), Player.VariableDataBase.GetNumber("VARIABLE_REMAINING_PUZZLE_NUM_START_PANCKAE"));
        if (Run is not null || Events.ContainsClearedScheduleIDList(schedule.ID)
            || Player.TempParameter.LimitContentsValueData.LimitPuzzleStageNum - stage is > 0 and var left && left <= needed
            || !DataBaseManager.Instance.EventDataBase.TryGetPancakeDetailsData(schedule.DetailsID, out var details))
            return false;
        var now = TimeManager.Instance.ServerUTCTime();
        Events.SetEventScheduleData(schedule.ID, now, now.AddMinutes(details.OpenTimeMinute));
        Events.SetPancakeEventData(details.ID, schedule.ID, stage);
        if (details.OpenTimeMinute * 60 > OneDay)
            PushNotificationManager.Instance.PancakeOneDayRemaining(details.OpenTimeMinute * 60 - OneDay);
        HasNews = true;
        return true;
    }

    /// <summary>
    /// Books a won stage, before it is saved: a box that it has reached waits in the save until the adventure gives it.
    /// </summary>
    public static void AddPancake()
    {
        if (WonRun is not { } run)
            return;
        var count = run.Count + 1;
        Events.SetPancakeNowGaugeNum(count);
        if (run.BoxAt(count) is { } box)
            Player.GameParameter.SetRewardParameterSaveProperty.SetRewardData(
                DataBaseManager.Instance.RewardDataBase, box.RewardDataGroupID, BoosterGetType.Pancake, FluctuationType.PancakeEventReward,
                [run.State.GetID, $"{count}"]);
        if (count < run.Details.GaugeMaxNum)
            return;
        LogEventManager.Instance.PancakeEventResultLogEvent(run.State.GetID, true, count, Events.GetEventPastDay(run.Schedule));
        PushNotificationManager.Instance.CancelPancakeOneDayRemaining();
    }
}
