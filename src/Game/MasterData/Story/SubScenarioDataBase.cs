using System.Diagnostics.CodeAnalysis;
using Tavi.Storage;

namespace Tavi.MasterData;

/// <summary>The side scenarios. They belong to the casefile of the main scenario that brings them.</summary>
public sealed class SubScenarioDataBase
{
    public const string NUMBERING_FORMAT = "S{0:D3}_F{1:D3}";

    readonly Dictionary<(int Season, int File), List<ScenarioData>> byCasefile = [];

    /// <param name="ReadFlagID">On once it has been played.</param>
    [Table("SubScenarioData")]
    public sealed record ScenarioData(
        [Column("ID")] string DataID, string LuaScriptID, string IconID, [Text(Needed = true)] string TitleID,
        [Reference<ScenarioFlagDataBase.FlagData>(Needed = true)] string ReadFlagID,
        [Reference<ScenarioDataBase.ScenarioItem>(Needed = true)] string AddScenarioID, int OrderNum);

    static Table<ScenarioData> Table => DataBaseManager.Parameters.Table<ScenarioData>();

    public bool TryGetData(string key, [NotNullWhen(true)] out ScenarioData? data) => Table.TryFind(key, out data);

    public ScenarioData? GetData(string stKey) => Table.Find(stKey);

    public IReadOnlyList<ScenarioData> GetDataArray() => Table;

    /// <summary>Sorts the side scenarios by casefile. The operations below know them only after that.</summary>
    public void CountScenarioNumInScenarioNumber(ScenarioDataBase scenarioDataBase)
    {
        byCasefile.Clear();
        foreach (var scenario in Table)
        {
            if (scenarioDataBase.SearchScenarioTable(scenario.AddScenarioID, out var main) != ScenarioDataBase.Result.OK)
                continue;
            var casefile = (main!.SeasonNum, main.CasefileNum);
            if (!byCasefile.TryGetValue(casefile, out var list))
                byCasefile[casefile] = list = [];
            list.Add(scenario);
        }
    }

    public IReadOnlyList<ScenarioData> GetScenarioDataList(int season, int file) => byCasefile.GetValueOrDefault((season, file), []);

    /// <summary>The part of a casefile's side scenarios that has been played, from 0 to 1; all of none is 1.</summary>
    public float GetReadPercent(int nSeasonNum, int nCasefileNum, ScenarioFlagDataBase scenarioFlagDataBase)
    {
        var scenarios = GetScenarioDataList(nSeasonNum, nCasefileNum);
        var read = scenarios.Count(scenario =>
            scenarioFlagDataBase.TryGetData(scenario.ReadFlagID, out var flag) && ParameterManager.Instance.GetScenarioFlag(flag.Key));
        return read == scenarios.Count ? 1 : (float)read / scenarios.Count;
    }

    /// <summary>The same in whole percent, rounded down: 100 means all.</summary>
    public int GetReadIntPercent(int nSeasonNum, int nCasefileNum, ScenarioFlagDataBase scenarioFlagDataBase) =>
        (int)(GetReadPercent(nSeasonNum, nCasefileNum, scenarioFlagDataBase) * 100f);
}
