using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;
using static Tavi.MasterData.CharacterPatternDataBase;

namespace Tavi.Adventure;

/// <summary>
/// The story's tables, and what they say for the player's step: the place, who stands there, clues, people and side missions.
/// </summary>
public sealed class StoryTables(AdventureManager hub)
{
    public ScenarioDataBase ScenarioDatabase { get; } = new();
    public ScenarioProgressDataBase ScenarioProgressDataBase { get; } = new();
    public ScenarioFlagDataBase ScenarioFlagDataBase { get; } = new();
    public ScenarioResultDataBase ScenarioResultDataBase { get; } = new();
    public ScenarioNumberSyncProgressDataBase ScenarioNumberSyncProgressDataBase { get; } = new();
    public SubScenarioDataBase SubScenarioDataBase { get; } = new();
    public CasefileDataBase CasefileDataBase { get; } = new();
    public SummaryDataBase SummaryDataBase { get; } = new();
    public MainMenuKeyDataBase MainMenuKeyDataBase { get; } = new();
    public MainMenuAlbumStillDataBase MainMenuAlbumStillDataBase { get; } = new();
    public AdventurePieceDataBase AdventurePieceDataBase { get; } = new();
    public PopUpMessageDataBase PopUpMessageDataBase { get; } = new();
    public AreaDeployDataBase AreaDeployDataBase { get; } = new();
    public AreaSettingDataBase AreaSettingDataBase { get; } = new();
    public CharacterDataBase CharacterDataBase { get; } = new();
    public CharacterPatternDataBase CharacterPatternDataBase { get; } = new();
    public TutorialCharacterDataBase TutorialCharacterDataBase { get; } = new();
    public LoginBonusCharacterParameterDataBase LoginBonusCharacterParameterDataBase { get; } = new();
    public CutInPerformDataBase CutInPerformDataBase { get; } = new();

    static ParameterManager Player => ParameterManager.Instance;

    // ---- to look up

    public CharacterDataBase.CharacterItem? FindCharacter(string id) =>
        CharacterDataBase.SearchDataTable(id, out var character) == CharacterDataBase.Result.OK ? character : null;

    public ScenarioDataBase.ScenarioItem? FindMission(string id) =>
        ScenarioDatabase.SearchScenarioTable(id, out var mission) == ScenarioDataBase.Result.OK ? mission : null;

    /// <summary>The mission is still to be played.</summary>
    public bool IsOpen(string mission) => FindMission(mission)?.IsOpen(Player, ScenarioFlagDataBase) == true;

    /// <summary>The mission was played before the step at which the story shows itself.</summary>
    public bool IsPlayed(string mission) => FindMission(mission) is { } row && row.IsReaded(
        Player, ScenarioFlagDataBase, ScenarioProgressDataBase, AdventureParameter.GetScenarioProgressAffectedByStopProgress());

    /// <summary>The mission is open, not played yet, and the player has the ideas for it.</summary>
    public bool IsPlayable(string mission) =>
        FindMission(mission) is { } row && row.IdeaPoint <= Player.GetSparkleNum()
            && row.CanRead(Player, ScenarioFlagDataBase, ScenarioProgressDataBase, Player.GetScenarioProgress());

    /// <summary>The id of a character's face; empty for an unknown one.</summary>
    public string GetFaceIcon(string character, int number) =>
        FindCharacter(character) is { } person
            ? CharacterPatternDataBase.GetData(person.FaceIconID, eDataType.FaceIcon, number)?.ID ?? "" : "";

    public string GetCasefileTitle(int season, int casefile) =>
        CasefileDataBase.GetDataArray().FirstOrDefault(row => (row.SeasonNum, row.CasefileNum) == (season, casefile)) is { } file
            ? TextManager.Instance.GetText(file.TitleID) : "";

    // ---- what there is at this step

    /// <summary>The step that shows itself at the place: the story's, until that has ended.</summary>
    public int PlaceProgress => VillageDays.Find(ScenarioProgressDataBase)?.Value ?? Player.GetScenarioProgress();

    /// <summary>Goes to the place of the story's step, with its music.</summary>
    public void DoAreaDataSetting()
    {
        VillageDays.Follow(ScenarioProgressDataBase);
        if (VillageDays.Find(ScenarioProgressDataBase) is not { } step)
            return;
        if (step.AreaID.Length > 0)
            hub.Parts.ChangeArea(step.AreaID);
        if (step.BgmID.Length > 0)
            BGMManager.Instance.Play(step.BgmID, AdventureDefine.BGM_VOLUME);
    }

    /// <summary>Places whom and what the player meets at the story's step.</summary>
    public void DoAreaDeploy()
    {
        var now = PlaceProgress;
        foreach (var row in AreaDeployDataBase.GetItemDataArray())
            if (IsDeployed(now, row.StartProgress, row.EndProgress, row.ScenarioID, row.NotDeployMissionID, row.ExplanationID)
                && FindCharacter(row.CharacterID) is { } owner)
                hub.AdvParameter.AddMainPartObjectInfo(new(
                    row.DeployPosName, LuaEventController.GetItemPath(row.ItemID),
                    CharacterPatternDataBase.GetData(owner.FaceIconID, eDataType.FaceIcon, row.FaceIconNum)?.ID ?? "", row.CharacterID,
                    row.ScenarioID, row.NotDeployMissionID, row.HaveMissionExplanationID, row.ExplanationID, "",
                    MainPartInfoHolder.InfoType.Item, row.ID));
        foreach (var row in AreaDeployDataBase.GetCharacterDataArray())
            if (IsDeployed(now, row.StartProgress, row.EndProgress, row.ScenarioID, row.NotDeployMissionID, row.ExplanationID)
                && FindCharacter(row.CharacterID) is { } person
                && CharacterPatternDataBase.GetData(person.PatternID, eDataType.Chara, row.PatternIndex) is { } pattern)
                hub.AdvParameter.AddMainPartObjectInfo(new(
                    row.DeployPosName, LuaEventController.GetCharacterPath(pattern.ID), "", row.CharacterID, row.ScenarioID,
                    row.NotDeployMissionID, row.HaveMissionExplanationID, row.ExplanationID, "",
                    MainPartInfoHolder.InfoType.Character, row.ID));
        hub.AdventureScene?.MainPartInfoHolderManager?.SetInfoDataFromSaveData();
    }

    /// <summary>It belongs to the step, still has something to say, and no mission that needs its place is open.</summary>
    bool IsDeployed(int now, string start, string end, string mission, string[] hidingMissions, string explanation) =>
        ScenarioProgressDataBase.IsWithinRange(start, end, now)
            && (explanation.Length > 0 || FindMission(mission)?.IsOpen(Player, ScenarioFlagDataBase) != false)
            && !hidingMissions.Any(id => FindMission(id)?.CanRead(Player, ScenarioFlagDataBase, ScenarioProgressDataBase, now) == true);

    /// <summary>Who speaks in turn while the player does nothing.</summary>
    public void DoSetAreaObjectAbandonedCycleData() =>
        hub.AdvParameter.SetAreaObjectAbandonedCycleData(PopUpMessageDataBase, PlaceProgress, ScenarioProgressDataBase);

    /// <summary>The clues of the casefile, found or not.</summary>
    public void DoMainMenuKeyDataSetting()
    {
        var (season, file, _) = AdventureParameter.Place;
        foreach (var key in MainMenuKeyDataBase.GetDataArray())
            if (key.SeasonNum == season && key.CasefileNum == file && key.OrderNum >= 0)
                hub.AdvParameter.AddMainMenuKeyData(key.DataID, MainMenuKeyDataBase, !IsPlayed(key.AddScenarioID));
    }

    /// <summary>The people whom the player has met.</summary>
    public void DoMainMenuProfileDataSetting() => hub.AdvParameter.ProfileDataList.AddRange(
        CharacterDataBase.GetDataTable().Where(person => person.OrderNum >= 0 && IsPlayed(person.AddScenarioID))
            .OrderBy(static person => person.OrderNum));

    public void DoSubMissionDataSetting()
    {
        foreach (var row in SubScenarioDataBase.GetDataArray())
            hub.AdvParameter.AddSubScenarioInfo(
                row.DataID, Player, ScenarioFlagDataBase, SubScenarioDataBase, ScenarioDatabase, ScenarioProgressDataBase);
    }

    public void ScenarioFlagAllInitForGroup(string stGroupName) => ScenarioFlagAllInit(flag => flag.GroupName == stGroupName);

    public void ScenarioFlagAllInitForGroupNameContains(string stContainsName) =>
        ScenarioFlagAllInit(flag => flag.GroupName.Contains(stContainsName, StringComparison.Ordinal));

    void ScenarioFlagAllInit(Func<ScenarioFlagDataBase.FlagData, bool> isMeant)
    {
        foreach (var flag in ScenarioFlagDataBase.GetDataArray().Where(isMeant))
            Player.SetScenarioFlag(flag.Key, flag.InitFlagValue);
    }
}
