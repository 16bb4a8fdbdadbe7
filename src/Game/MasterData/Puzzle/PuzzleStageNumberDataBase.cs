using System.Diagnostics.CodeAnalysis;

namespace Tavi.MasterData;

/// <summary>Which stage stands behind the number that the player sees. After the last one the regular stages are over.</summary>
public sealed class PuzzleStageNumberDataBase
{
    /// <param name="PuzzleStageID">A row of the normal or the extra stages, by type.</param>
    [Table("PuzzleStageNumberData")]
    public sealed record Data(int StageNumber, [Words(Otherwise = (int)StageType.Max)] StageType PuzzleDataType, string PuzzleStageID);

    static Table<Data> Table => DataBaseManager.Parameters.Table<Data>();

    public bool TryGetData(int getNumber, [NotNullWhen(true)] out Data? outData) => Table.TryFind(getNumber, out outData);

    public bool TryGetData(IEnumerable<int> getNumberList, out Dictionary<int, Data> outDataList) =>
        Table.TryFindAll(getNumberList, out outDataList);
}
