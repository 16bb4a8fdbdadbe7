using System.Diagnostics.CodeAnalysis;

namespace Tavi.MasterData;

/// <summary>The flags of the story. Whether one is on is part of the player's state, kept under its key.</summary>
public sealed class ScenarioFlagDataBase
{
    /// <param name="Value">A number that scripts know the flag by.</param>
    /// <param name="InitFlagValue">What the flag becomes when its group is set back.</param>
    [Table("ScenarioFlagData")]
    public sealed record FlagData(string Key, int Value, [Column("InitValue")] bool InitFlagValue, string GroupName, string OtherData);

    static Table<FlagData> Table => DataBaseManager.Parameters.Table<FlagData>();

    public bool TryGetData(string key, [NotNullWhen(true)] out FlagData? data) => Table.TryFind(key, out data);

    public FlagData? GetData(string stKey) => Table.Find(stKey);

    public Dictionary<string, FlagData> GetDataForList(IEnumerable<string> keyList)
    {
        Table.TryFindAll(keyList, out var found);
        return found;
    }

    public IReadOnlyList<FlagData> GetDataArray() => Table;

    public bool ContainsKey(string key) => Table.Find(key) is not null;
}
