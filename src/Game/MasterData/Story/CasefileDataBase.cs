/*
 * Hands out the whole casefile table, unfiltered, and asks DataBaseManager.Parameters for it anew
 * on each call.
 */
namespace Tavi.MasterData;

/// <summary>The casefiles of the story.</summary>
public sealed class CasefileDataBase
{
    [Table("CasefileData")]
    public sealed record CasefileData(string Key, int SeasonNum, int CasefileNum, string SpriteID, [Text(Needed = true)] string TitleID);

    public IReadOnlyList<CasefileData> GetDataArray() => DataBaseManager.Parameters.Table<CasefileData>();
}
