using System.Diagnostics.CodeAnalysis;
using Tavi.Storage;

namespace Tavi.MasterData;

/// <summary>What characters say by the way: after a scenario, after a stage, and when nothing happens.</summary>
public sealed class PopUpMessageDataBase
{
    /// <summary>The words that stand in the table for the ways in which a stage can end.</summary>
    static readonly Dictionary<string, PuzzleClearStateTemp> STRING_CONVERSION_TO_STATE = new()
    {
        ["クリア"] = PuzzleClearStateTemp.Clear,
        ["ギリギリクリア"] = PuzzleClearStateTemp.Clear | PuzzleClearStateTemp.Barely,
        ["余裕でクリア"] = PuzzleClearStateTemp.Clear | PuzzleClearStateTemp.Safe,
        ["スキル多使用クリア"] = PuzzleClearStateTemp.Clear | PuzzleClearStateTemp.UseMoreSkill,
        ["失敗"] = PuzzleClearStateTemp.None,
        ["ギリギリ失敗"] = PuzzleClearStateTemp.Barely,
        ["ナビゲート"] = PuzzleClearStateTemp.Navigate
    };

    /// <param name="MissionID">The scenario after which it is said.</param>
    [Table("PopUpMessageFromScenarioData")]
    public sealed record FromScenarioData(
        string ID, [Column("CharacterID"), Reference<CharacterDataBase.CharacterItem>(Needed = true)] string CharaID,
        int FaceIconNum, [Text(Needed = true)] string TextID,
        [Reference<ScenarioDataBase.ScenarioItem>(Needed = true)] string MissionID);

    /// <param name="IsGlobal">Not about the character's own stages.</param>
    /// <param name="MissionID">A mission that it speaks of.</param>
    /// <param name="Details">How the stage ended, in the table's own word.</param>
    [Table("PopUpMessageFromPuzzleData")]
    public sealed record FromPuzzleData(
        string ID, bool IsGlobal, [Reference<ScenarioProgressDataBase.ProgressData>] string StartProgressID,
        [Reference<ScenarioProgressDataBase.ProgressData>] string EndProgressID,
        [Reference<ScenarioDataBase.ScenarioItem>] string MissionID, string Details,
        [Column("CharacterID"), Reference<CharacterDataBase.CharacterItem>(Needed = true)] string CharaID,
        int FaceIconNum, [Text(Needed = true)] string TextID, string VoiceID)
    {
        public PuzzleClearStateTemp TriggerState => STRING_CONVERSION_TO_STATE.GetValueOrDefault(Details);
    }

    /// <param name="AreaDeployObjectID">Who speaks in turn, by their rows among the things and characters of the areas.</param>
    [Table("PopUpMessageAbandonedCycleData")]
    public sealed record AbandonedCycleData(
        string ID, [Reference<ScenarioProgressDataBase.ProgressData>(Needed = true)] string StartProgress,
        [Reference<ScenarioProgressDataBase.ProgressData>(Needed = true)] string EndProgress, string[] AreaDeployObjectID);

    public static IEnumerable<string> Outcomes => STRING_CONVERSION_TO_STATE.Keys;

    public IReadOnlyList<FromScenarioData> GetFromScenarioDataArray() => DataBaseManager.Parameters.Table<FromScenarioData>();

    public IReadOnlyList<FromPuzzleData> GetFromPuzzleDataArray() => DataBaseManager.Parameters.Table<FromPuzzleData>();

    /// <summary>Who speaks at a progress while the player does nothing.</summary>
    public bool TryGetAbandonedCycleData(
        int nowProgress, ScenarioProgressDataBase scenarioProgressDataBase, [NotNullWhen(true)] out AbandonedCycleData? data)
    {
        data = DataBaseManager.Parameters.Table<AbandonedCycleData>()
            .FirstOrDefault(row => scenarioProgressDataBase.IsWithinRange(row.StartProgress, row.EndProgress, nowProgress));
        return data is not null;
    }
}
