namespace Tavi.MasterData;

/// <summary>What a player must have done for an event to start.</summary>
public sealed class EventScheduleTriggerDataBase
{
    public enum TriggerFlags
    {
        PuzzleStageNum = 0, StartProgress = 1, EndProgress = 2, LogInContinuously = 3, LogInComeBack = 4,
        LogInTotalNum = 5, DaysAfterInstall = 6, TotalChargesOver = 7, TotalChargesUnder = 8
    }

    /// <param name="Value">A number, or the progress key that the story must have reached, or not left.</param>
    [Table("EventScheduleTriggerData")]
    public sealed record TriggerData(
        string ID, string GroupID, [Words("A", "B", "C", "D", "E", "F", "G", "H", "I")] TriggerFlags TriggerType,
        [Column("TriggerValue")] string Value);

    /// <summary>The conditions of several groups; a group without any is left out.</summary>
    public Dictionary<string, IReadOnlyList<TriggerData>> GetGroupDataList(IEnumerable<string> groupIDs)
    {
        var table = DataBaseManager.Parameters.Table<TriggerData>();
        return groupIDs.Distinct().Select(id => (id, Rows: table.Where(nameof(TriggerData.GroupID), id)))
            .Where(static group => group.Rows.Count > 0).ToDictionary(static group => group.id, static group => group.Rows);
    }
}
