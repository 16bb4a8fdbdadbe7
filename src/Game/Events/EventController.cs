using System.Globalization;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;
using static Tavi.MasterData.EventScheduleTriggerDataBase;

namespace Tavi.Events;

/// <summary>Begins and ends the events of limited time by the schedules of the tables, by the server's clock.</summary>
public sealed class EventController : Singleton<EventController>
{
    readonly EventBase[] events;

    public EventController() => events = [Pancakes, Bank];

    public PancakeEventController Pancakes { get; } = new();

    public BankEventController Bank { get; } = new();

    static ParameterManager Player => ParameterManager.Instance;

    /// <summary>Brings everything up to date when the player comes home. Saving is up to the caller.</summary>
    /// <param name="isNewDay">It is the first time on this day.</param>
    public void Arrive(bool isNewDay)
    {
        var (isKnown, now) = (TimeManager.Instance.IsServerTimeKnown, TimeManager.Instance.ServerUTCTime());
        if (isKnown)
            Player.GameParameter.EventDataSaveParameter.Follow(now);
        foreach (var one in events)
            one.RecoveryEvent();
        if (isKnown)
            CheckStartEvent(now);
        if (!isNewDay)
            return;
        foreach (var one in events)
            one.SetIsLogin();
    }

    /// <summary>Lets running events show themselves, in their order: all on a new day, otherwise those with news.</summary>
    public void CheckStartPopup(bool isNewDay)
    {
        foreach (var one in events)
            if (one.IsEventStart && (one.IsPopup() || isNewDay))
                IWindowHost.Current?.EntryAdventureStartPopup(one);
    }

    /// <summary>
    /// One thing at a time: what is due waits until the other event is over. Of several schedules of the same event the last one begins;
    /// the others have had their time, and so has what becomes due while it runs.
    /// </summary>
    void CheckStartEvent(DateTime now)
    {
        var (tables, saved) = (DataBaseManager.Instance, Player.GameParameter.EventDataSaveParameter);
        var schedules = tables.EventDataBase.GetScheduleDataList();
        var conditions = tables.EventScheduleTriggerDataBase.GetGroupDataList(
            schedules.Select(static schedule => schedule.StartTriggerGroupID));
        var due = new List<EventDataBase.ScheduleData>();
        foreach (var schedule in schedules)
        {
            if (saved.TryGetEventScheduleParameter(schedule.ID, out var started))
            {
                var isOver = started!.EndDateTime < now;
                if (!isOver && EventOf(schedule).ScheduleID == schedule.ID)
                    continue;
                // Over, or another one has taken its place.
                saved.EndSchedule(schedule.ID, isDone: isOver);
            }
            if (schedule.StartDateTime <= now && now < schedule.EndDateTime
                && conditions.TryGetValue(schedule.StartTriggerGroupID, out var group)
                && group.DistinctBy(static condition => condition.TriggerType).All(IsMet))
                due.Add(schedule);
        }
        foreach (var own in due.GroupBy(EventOf))
        {
            if (events.Any(other => other != own.Key && other.KeepsOthersWaiting))
                continue;
            var next = own.Reverse().FirstOrDefault(own.Key.StartEvent);
            if (own.Key.KeepsOthersWaiting)
                foreach (var late in own.Where(schedule => schedule != next))
                    saved.EndSchedule(late.ID);
        }
    }

    EventBase EventOf(EventDataBase.ScheduleData schedule) =>
        schedule.DetailsID.Contains("FBED_", StringComparison.Ordinal) && !schedule.DetailsID.Contains("PEDI_", StringComparison.Ordinal)
            ? Bank : Pancakes;

    /// <summary>What is not readable holds nobody up.</summary>
    static bool IsMet(TriggerData condition)
    {
        var user = Player.GameParameter.UserParameter;
        if (condition.TriggerType is TriggerFlags.StartProgress or TriggerFlags.EndProgress)
            return condition.Value.Length == 0
                || new ScenarioProgressDataBase().TryGetData(condition.Value, out var step)
                && (condition.TriggerType == TriggerFlags.StartProgress
                    ? Player.GetScenarioProgress() >= step.Value : Player.GetScenarioProgress() <= step.Value);
        return !int.TryParse(condition.Value, CultureInfo.InvariantCulture, out var least) || condition.TriggerType switch
        {
            TriggerFlags.PuzzleStageNum => Player.GetPuzzleStageNo() >= least,
            TriggerFlags.LogInContinuously => user.ContinuityLoginCount >= least,
            TriggerFlags.LogInComeBack => user.ComebackLoginCount >= least,
            TriggerFlags.LogInTotalNum => user.LoginCount >= least,
            TriggerFlags.DaysAfterInstall => user.GetPastDay() >= least,
            _ => true
        };
    }
}
