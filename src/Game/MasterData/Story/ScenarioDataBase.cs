using Tavi.Storage;

namespace Tavi.MasterData;

/// <summary>The scenarios of the main story; players know them as missions.</summary>
public sealed class ScenarioDataBase
{
    public enum Result
    {
        OK = 0, NotFindScenarioData = -32767, FatalError = -32768
    }

    /// <param name="IdeaPoint">What it costs to start it.</param>
    /// <param name="Progress">Where in the story it stands.</param>
    /// <param name="ScenarioReadFlag">On while the scenario is open and not yet played.</param>
    /// <param name="IsAddGauge">It counts for the investigation gauge.</param>
    [Table("ScenarioData")]
    public sealed record ScenarioItem(
        string ID, [Column("LuaScriptID")] string ScriptID, string IconID,
        string MissionIconID, [Text(Needed = true)] string TitleID, int IdeaPoint,
        int SeasonNum, int CasefileNum, int EpisodeNum, [Reference<ScenarioProgressDataBase.ProgressData>(Needed = true)] string Progress,
        [Reference<ScenarioFlagDataBase.FlagData>(Needed = true)] string ScenarioReadFlag,
        [Reference<ScenarioFlagDataBase.FlagData>] string AlbumReadFlag,
        int OrderNum, bool IsAddGauge)
    {
        /// <summary>Whether it can be started now.</summary>
        public bool CanRead(
            ParameterManager parameterManager, ScenarioFlagDataBase scenarioFlagDataBase,
            ScenarioProgressDataBase scenarioProgressDataBase, int nowProgressNum) =>
            IsOpen(parameterManager, scenarioFlagDataBase)
                && (!scenarioProgressDataBase.TryGetData(Progress, out var step) || nowProgressNum >= step.Value);

        /// <summary>Whether it has been played, or the story has gone past it.</summary>
        public bool IsReaded(
            ParameterManager parameterManager, ScenarioFlagDataBase scenarioFlagDataBase,
            ScenarioProgressDataBase scenarioProgressDataBase, int nowProgressNum) =>
            scenarioProgressDataBase.TryGetData(Progress, out var step) && nowProgressNum != step.Value
                ? nowProgressNum > step.Value
                : !IsOpen(parameterManager, scenarioFlagDataBase);

        internal bool IsOpen(ParameterManager parameterManager, ScenarioFlagDataBase scenarioFlagDataBase) =>
            scenarioFlagDataBase.TryGetData(ScenarioReadFlag, out var flag) && parameterManager.GetScenarioFlag(flag.Key);
    }

    static Table<ScenarioItem> Table => DataBaseManager.Parameters.Table<ScenarioItem>();

    public Result SearchScenarioTable(string scenarioID, out ScenarioItem? item) =>
        Table.TryFind(scenarioID, out item) ? Result.OK : Result.NotFindScenarioData;

    /// <summary>The scenarios with some ids, in the order asked for; unknown ones are left out.</summary>
    public Result SearchScenarioTableForList(IReadOnlyCollection<string> scenarioIDList, out List<ScenarioItem> list)
    {
        list = [.. scenarioIDList.Select(Table.Find).OfType<ScenarioItem>()];
        return list.Count > 0 || scenarioIDList.Count == 0 ? Result.OK : Result.NotFindScenarioData;
    }

    public IReadOnlyList<ScenarioItem> GetScenarioTable() => Table;
}
