using System.Diagnostics.CodeAnalysis;

namespace Tavi.MasterData;

/// <summary>The keywords that players collect: clues, places, things.</summary>
public sealed class MainMenuKeyDataBase
{
    /// <param name="ReadFlagIndexString">Off while the keyword is marked as new.</param>
    /// <param name="IsExpansion">Its picture can be seen larger.</param>
    /// <param name="AddScenarioID">The scenario at whose end the player finds it.</param>
    [Table("MainMenuKeyData")]
    public sealed record KeyData(
        [Column("ID")] string DataID, [Column("spriteID")] string SpriteID, [Column("titleID"), Text(Needed = true)] string TitleID,
        [Column("explanationID"), Text(Needed = true)] string ExplanationID, [Column("isExpansion")] bool IsExpansion,
        [Column("readFlagIndexString"), Reference<ScenarioFlagDataBase.FlagData>(Needed = true)] string ReadFlagIndexString,
        [Column("addScenarioID"), Reference<ScenarioDataBase.ScenarioItem>] string AddScenarioID,
        [Column("seasonNum")] int SeasonNum, [Column("casefileNum")] int CasefileNum,
        int OrderNum)
    {
        /// <summary>Whether the player still has to find it. The table does not know; whoever keeps the list sets it.</summary>
        public bool IsLock { get; set; } = true;
    }

    static Table<KeyData> Table => DataBaseManager.Parameters.Table<KeyData>();

    /// <summary>A keyword of the caller's own, not found yet.</summary>
    public bool TryGetData(string key, [NotNullWhen(true)] out KeyData? data)
    {
        data = Table.Find(key) is { } row ? row with { } : null;
        return data is not null;
    }

    public KeyData? GetData(string stKey) => TryGetData(stKey, out var data) ? data : null;

    public List<KeyData> GetDataArray() => [.. Table.Select(static row => row with { })];
}
