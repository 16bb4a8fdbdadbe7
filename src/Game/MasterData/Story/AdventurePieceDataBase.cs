using System.Diagnostics.CodeAnalysis;
using Tavi.Storage;

namespace Tavi.MasterData;

/// <summary>The jigsaw pictures of the casefiles. Finished missions uncover their pieces.</summary>
public sealed class AdventurePieceDataBase
{
    /// <param name="TemplateID">The asset with the forms of the pieces.</param>
    [Table("AdventurePieceSummaryData")]
    public sealed record SummaryData(
        string ID, string SpriteID, int WidthNum, int HeightNum, int SeasonNum, int CasefileNum, string TemplateID)
    {
        public IReadOnlyList<DetailsData> DetailsData =>
            DataBaseManager.Parameters.Table<DetailsData>().Where(nameof(AdventurePieceDataBase.DetailsData.PanelID), ID);

        /// <summary>Whether all pieces are uncovered.</summary>
        /// <inheritdoc cref="DetailsData.IsUnLock"/>
        public bool IsComplete(
            int nProgressNum, ScenarioDataBase scenarioDataBase,
            ScenarioFlagDataBase scenarioFlagDataBase, ScenarioProgressDataBase scenarioProgressDataBase,
            ParameterManager parameterManager, string stNowMissionID) =>
            DetailsData.All(piece => piece.IsUnLock(
                nProgressNum, scenarioDataBase, scenarioFlagDataBase, scenarioProgressDataBase, parameterManager, stNowMissionID));
    }

    /// <param name="MainMenuKeyDataID1">A keyword that goes with the piece, as the two after it.</param>
    /// <param name="TriggerMissionID">The missions that uncover it; all of them are needed.</param>
    [Table("AdventurePieceDetailsData")]
    public sealed record DetailsData(
        int ID, [Reference<SummaryData>(Needed = true)] string PanelID, int PieceIndex,
        [Reference<MainMenuKeyDataBase.KeyData>] string MainMenuKeyDataID1,
        [Reference<MainMenuKeyDataBase.KeyData>] string MainMenuKeyDataID2,
        [Reference<MainMenuKeyDataBase.KeyData>] string MainMenuKeyDataID3,
        [Reference<ScenarioDataBase.ScenarioItem>] string[] TriggerMissionID)
    {
        /// <param name="stNowMissionID">A mission that is just ending counts as finished.</param>
        public bool IsUnLock(
            int nProgressNum, ScenarioDataBase scenarioDataBase,
            ScenarioFlagDataBase scenarioFlagDataBase, ScenarioProgressDataBase scenarioProgressDataBase,
            ParameterManager parameterManager, string stNowMissionID)
        {
            foreach (var id in TriggerMissionID)
                if (id != stNowMissionID && scenarioDataBase.SearchScenarioTable(id, out var mission) == ScenarioDataBase.Result.OK
                    && !mission!.IsReaded(parameterManager, scenarioFlagDataBase, scenarioProgressDataBase, nProgressNum))
                    return false;
            return true;
        }

        public bool IsContainsMissionID(string stMissionID) => TriggerMissionID.Contains(stMissionID);
    }

    static Table<SummaryData> Table => DataBaseManager.Parameters.Table<SummaryData>();

    public bool TryGetData(string key, [NotNullWhen(true)] out SummaryData? data) => Table.TryFind(key, out data);

    public SummaryData? GetData(string key) => Table.Find(key);

    public IReadOnlyList<SummaryData> GetDataArray() => Table;
}
