using System.Diagnostics.CodeAnalysis;

namespace Tavi.MasterData;

/// <summary>How far players can get until when: the stages and the story that are not open yet.</summary>
public sealed class LimitContentsTimeSettingDataBase
{
    public enum LimitType
    {
        Puzzle = 0, Adventure = 1, Max = 2
    }

    /// <param name="Value">The first stage number that stays closed, or the progress key at which the story stops.</param>
    /// <param name="UTCTime">Until when that holds.</param>
    [Table("LimitContentsTimeSettingData")]
    public sealed record Data(
        string ID, [Words(Otherwise = (int)LimitType.Max)] LimitType Type, string Value, [Column("Time")] DateTime UTCTime);

    static Table<Data> Table => DataBaseManager.Parameters.Table<Data>();

    public bool TryGetData(string getID, [NotNullWhen(true)] out Data? outData) => Table.TryFind(getID, out outData);

    public IReadOnlyList<Data> GetAllDatasInDataBase() => Table;

    /// <summary>The limit in force: the next one to end or, when all are over, the last one.</summary>
    public Data? GetSpecifiedTypeLimitData(LimitType limitType, DateTime currentTime) =>
        Table.Where(data => data.Type == limitType && data.UTCTime >= currentTime).MinBy(static data => data.UTCTime)
        ?? Table.Where(data => data.Type == limitType).MaxBy(static data => data.UTCTime);

    /// <summary>The limits that are over.</summary>
    public List<Data> GetInTimeDatas(LimitType limitType, DateTime currentTime) =>
        [.. Table.Where(data => data.Type == limitType && data.UTCTime < currentTime)];
}
