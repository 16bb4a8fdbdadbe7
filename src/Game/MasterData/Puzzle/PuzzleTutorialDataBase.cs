using System.Diagnostics.CodeAnalysis;

namespace Tavi.MasterData;

/// <summary>At which stage each tutorial of the puzzle runs.</summary>
public sealed class PuzzleTutorialDataBase
{
    /// <param name="StageNumber">0 while the tutorial is not used.</param>
    [Table("PuzzleTutorialData")]
    public sealed record TutorialData([Column("TutorialID")] string ID, int StageNumber);

    static Table<TutorialData> Table => DataBaseManager.Parameters.Table<TutorialData>();

    public bool TryGetData(string getID, [NotNullWhen(true)] out TutorialData? tutorialData) => Table.TryFind(getID, out tutorialData);

    public bool TryGetData(IEnumerable<string> getIDList, out Dictionary<string, TutorialData> outDataList) =>
        Table.TryFindAll(getIDList, out outDataList);
}
