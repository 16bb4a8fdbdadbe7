using System.Diagnostics.CodeAnalysis;

namespace Tavi.MasterData;

/// <summary>Which stage file a normal stage is played from.</summary>
public sealed class PuzzleNormalStageDataBase
{
    /// <param name="NormalBStageNumber">The file of its other variant; 0 without one.</param>
    [Table("PuzzleNormalStageData")]
    public sealed record Data(string ID, int StageNumber, int NormalBStageNumber);

    static Table<Data> Table => DataBaseManager.Parameters.Table<Data>();

    public bool TryGetData(string getID, [NotNullWhen(true)] out Data? outData) => Table.TryFind(getID, out outData);

    public bool TryGetData(IEnumerable<string> getIDList, out Dictionary<string, Data> outDataList) =>
        Table.TryFindAll(getIDList, out outDataList);
}
