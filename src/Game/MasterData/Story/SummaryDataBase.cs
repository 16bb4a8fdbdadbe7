namespace Tavi.MasterData;

/// <summary>What has happened so far, in a few sentences for each part of the story.</summary>
public sealed class SummaryDataBase
{
    [Table("SummaryData")]
    public sealed record SummaryData(
        string ID, [Text(Needed = true)] string TextID,
        [Column("StartProgress"), Reference<ScenarioProgressDataBase.ProgressData>(Needed = true)] string StartProgressID,
        [Column("EndProgress"), Reference<ScenarioProgressDataBase.ProgressData>(Needed = true)] string EndProgressID);

    public IReadOnlyList<SummaryData> GetDataArray() => DataBaseManager.Parameters.Table<SummaryData>();
}
