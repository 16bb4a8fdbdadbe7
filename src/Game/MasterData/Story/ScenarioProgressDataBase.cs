using System.Diagnostics.CodeAnalysis;

namespace Tavi.MasterData;

/// <summary>The steps of the story. The player's progress is the number of one of them.</summary>
public sealed class ScenarioProgressDataBase
{
    /// <param name="Value">Grows along the story. Casefile, episode and step can be read in it: 1CCEESSS.</param>
    [Table("ScenarioProgressData")]
    public sealed record ProgressData(string Key, int Value, string AreaID, string BgmID, string GroupName, string ExpositionText)
    {
        /// <summary>The story has been told so far.</summary>
        public bool IsEnd => GroupName == "END";

        /// <summary>No step of the story, but what the village looks like on a day after its end.</summary>
        public bool IsDay => GroupName == "DAYS";
    }

    static Table<ProgressData> Table => DataBaseManager.Parameters.Table<ProgressData>();

    public bool TryGetData(string key, [NotNullWhen(true)] out ProgressData? data) => Table.TryFind(key, out data);

    public bool TryGetData(int value, [NotNullWhen(true)] out ProgressData? data)
    {
        data = Table.Where(nameof(ProgressData.Value), value) is [var only] ? only : null;
        return data is not null;
    }

    public ProgressData? GetData(string key) => Table.Find(key);

    public Dictionary<string, ProgressData> GetDataForList(IEnumerable<string> keyList)
    {
        Table.TryFindAll(keyList, out var found);
        return found;
    }

    public IReadOnlyList<ProgressData> GetDataArray() => Table;

    public bool ContainsKey(string key) => Table.Find(key) is not null;

    /// <summary>Whether a progress lies between two steps, both included. False unless both exist.</summary>
    public bool IsWithinRange(string startKey, string endKey, int nowProgress) =>
        Table.TryFind(startKey, out var start) && Table.TryFind(endKey, out var end)
            && start.Value <= nowProgress && nowProgress <= end.Value;

    /// <summary>The last step before a progress.</summary>
    public ProgressData? GetBeforeScenarioProgress(int nowProgress) =>
        Table.Where(step => step.Value < nowProgress).MaxBy(static step => step.Value);

    /// <summary>The same as <see cref="IsWithinRange"/>, but an empty key leaves its end open.</summary>
    internal bool IsWithinOpenRange(string startKey, string endKey, int nowProgress) =>
        (startKey.Length == 0 || Table.Find(startKey)?.Value <= nowProgress)
            && (endKey.Length == 0 || Table.Find(endKey)?.Value >= nowProgress);
}
