/*
 * Looks up rows of the extra stage table by ID, one at a time or several at once; both ways ask
 * DataBaseManager.Parameters for the table on each call and keep nothing here.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tavi.MasterData;

/// <summary>Which stage file an extra stage is played from.</summary>
public sealed class PuzzleExtraStageDataBase
{
    [Table("PuzzleExtraStageData")]
    public sealed record Data(string ID, int StageNumber);

    static Table<Data> Table => DataBaseManager.Parameters.Table<Data>();

    public bool TryGetData(string getID, [NotNullWhen(true)] out Data? outData) => Table.TryFind(getID, out outData);

    public bool TryGetData(IEnumerable<string> getIDList, out Dictionary<string, Data> outDataList) =>
        Table.TryFindAll(getIDList, out outDataList);
}
