using System.Diagnostics.CodeAnalysis;

namespace Tavi.MasterData;

/// <summary>Whom and what players meet in the areas.</summary>
public sealed class AreaDeployDataBase
{
    /// <summary>Something in the background.</summary>
    /// <param name="DeployPosName">A place that the area has.</param>
    /// <param name="CanGetFlagID">The flag of a coin that lies there; scenery has none.</param>
    [Table("AreaDeployBackgroundData")]
    public sealed record BackgroundData(
        string ID, string ItemID, [Column("CharacterDataID"), Reference<CharacterDataBase.CharacterItem>] string CharacterID,
        int FaceIconNum, string DeployPosName,
        [Text] string ExplanationID, [Column("CanGetCoinFlag"), Reference<ScenarioFlagDataBase.FlagData>] string CanGetFlagID);

    /// <summary>A thing, with the face of whom it belongs to.</summary>
    /// <param name="ScenarioID">The mission that it offers.</param>
    /// <param name="NotDeployMissionID">It is not there while one of these missions is open.</param>
    /// <param name="HaveMissionExplanationID">What is said while its mission is open; the other text is for all other times.</param>
    [Table("AreaDeployItemData")]
    public sealed record ItemData(
        string ID, string ItemID, [Column("CharacterDataID"), Reference<CharacterDataBase.CharacterItem>(Needed = true)] string CharacterID,
        int FaceIconNum, string DeployPosName,
        [Reference<ScenarioProgressDataBase.ProgressData>(Needed = true)] string StartProgress,
        [Reference<ScenarioProgressDataBase.ProgressData>(Needed = true)] string EndProgress,
        [Reference<ScenarioDataBase.ScenarioItem>] string ScenarioID,
        [Reference<ScenarioDataBase.ScenarioItem>] string[] NotDeployMissionID,
        [Text] string HaveMissionExplanationID, [Text] string ExplanationID);

    /// <summary>A character.</summary>
    /// <inheritdoc cref="ItemData"/>
    /// <param name="PatternIndex">The number of the drawing.</param>
    [Table("AreaDeployCharacterData")]
    public sealed record CharacterData(
        string ID, [Reference<CharacterDataBase.CharacterItem>(Needed = true)] string CharacterID, int PatternIndex, string DeployPosName,
        [Reference<ScenarioProgressDataBase.ProgressData>(Needed = true)] string StartProgress,
        [Reference<ScenarioProgressDataBase.ProgressData>(Needed = true)] string EndProgress,
        [Reference<ScenarioDataBase.ScenarioItem>] string ScenarioID,
        [Reference<ScenarioDataBase.ScenarioItem>] string[] NotDeployMissionID,
        [Text] string HaveMissionExplanationID, [Text] string ExplanationID);

    public IReadOnlyList<ItemData> GetItemDataArray() => DataBaseManager.Parameters.Table<ItemData>();

    public IReadOnlyList<CharacterData> GetCharacterDataArray() => DataBaseManager.Parameters.Table<CharacterData>();

    public bool TryGetBackgroundData(string key, [NotNullWhen(true)] out BackgroundData? data) =>
        DataBaseManager.Parameters.Table<BackgroundData>().TryFind(key, out data);

    public BackgroundData? GetBackgroundData(string key) => DataBaseManager.Parameters.Table<BackgroundData>().Find(key);
}
