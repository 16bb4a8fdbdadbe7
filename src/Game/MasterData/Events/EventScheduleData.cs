namespace Tavi.MasterData;

/// <summary>When an event runs, as it stands in the table.</summary>
/// <param name="DetailsID">What kind of event it is, and its details: "PEDI_…" pancakes, "FBED_…" a bank.</param>
/// <param name="StartSchedule">In UTC, such as 2030/01/31_10:00; empty for no bound.</param>
[Table("EventScheduleData")]
public sealed record EventScheduleData(
    string ID, string DetailsID,
    [Reference<EventScheduleTriggerDataBase.TriggerData>(Column = nameof(EventScheduleTriggerDataBase.TriggerData.GroupID), Needed = true)]
    string StartTriggerGroupID,
    string StartSchedule, string EndSchedule);
