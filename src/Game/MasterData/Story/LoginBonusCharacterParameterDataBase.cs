using System.Diagnostics.CodeAnalysis;
using Tavi.Framework;

namespace Tavi.MasterData;

/// <summary>Who stands beside the prize wheel of the daily gift.</summary>
public sealed class LoginBonusCharacterParameterDataBase
{
    /// <param name="DataID">The asset that places the characters.</param>
    /// <param name="AppearPercent">How often, compared with the others that are possible then.</param>
    [Table("LoginBonusCharacterParameter")]
    public sealed record ParamData(
        string ID, string DataID, [Reference<ScenarioProgressDataBase.ProgressData>] string StartProgress,
        [Reference<ScenarioProgressDataBase.ProgressData>] string EndProgress, int AppearPercent);

    static Table<ParamData> Table => DataBaseManager.Parameters.Table<ParamData>();

    public IReadOnlyList<ParamData> GetDataArray() => Table;

    public List<ParamData> GetForProgress(ScenarioProgressDataBase scenarioProgressDataBase, int nowProgress) =>
        [.. Table.Where(row => scenarioProgressDataBase.IsWithinOpenRange(row.StartProgress, row.EndProgress, nowProgress))];

    /// <summary>Draws one by weight. False when none is possible.</summary>
    public bool TryGetLotteryData(
        ScenarioProgressDataBase scenarioProgressDataBase, int nowProgress, [NotNullWhen(true)] out ParamData? outData)
    {
        outData = null;
        var possible = GetForProgress(scenarioProgressDataBase, nowProgress);
        var sum = possible.Sum(static row => row.AppearPercent);
        if (sum < 1)
            return false;
        var drawn = StaticFunctions.Random(0, sum);
        outData = possible.First(row => (drawn -= row.AppearPercent) < 0);
        return true;
    }

    public bool TryGetData(string id, [NotNullWhen(true)] out ParamData? data) => Table.TryFind(id, out data);
}
