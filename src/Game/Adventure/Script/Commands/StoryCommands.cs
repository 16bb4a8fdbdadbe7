/*
 * Lets scripts read and change the story's progress, flags and variables, and the scenarios, menu
 * keys and person files on offer. IDs of progress steps and flags are looked up in the tables
 * first, and Known logs those that are missing. When a scene is replayed from the album, flags and
 * variables are written to notes instead of the player's data; the getters look there first and
 * fall back on what is saved. ClearScene empties the notes. Offers are kept in AdventureParameter.
 */
using Tavi.MasterData;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>How far the story is, and what it offers there.</summary>
public sealed class StoryCommands(LuaEventController bridge) : ILeavesTraces
{
    /// <summary>What a scene notes that is seen again: it reads that itself, and nobody else does.</summary>
    readonly Dictionary<string, int> notes = [];

    static ParameterManager Player => ParameterManager.Instance;

    AdventureManager Hub => bridge.Hub;

    AdventureParameter Story => bridge.Hub.AdvParameter;

    // ---- what is saved

    [Command] public int GetScenarioProgress() => Player.GetScenarioProgress();

    [Command(Lasts = true)]
    public void SetScenarioProgress(string stProgressID)
    {
        // Scripts name the step, but its number is what is stored. An unknown name is logged and
        // leaves the progress alone.
        if (Known(Hub.Tables.ScenarioProgressDataBase.GetData(stProgressID), stProgressID) is { } step)
            Player.SetScenarioProgress(step.Value);
    }

    /// <summary>
    /// An unknown step gives 0, which a script cannot tell from a step whose value is 0; only the
    /// log shows the difference.
    /// </summary>
    [Command]
    public int GetScenarioProgressValue(string stProgressID) =>
        Known(Hub.Tables.ScenarioProgressDataBase.GetData(stProgressID), stProgressID)?.Value ?? 0;

    [Command] public int GetSecurityLastestProgress() => Player.LocalParameter.SecurityLastestProgress;

    /// <summary>
    /// A note wins over the saved flag, and any value above 0 means on. Without a note the saved
    /// flag answers; an unknown ID is logged and gives false.
    /// </summary>
    [Command]
    public bool GetScenarioFlag(string stFlagID) =>
        notes.TryGetValue(stFlagID, out var note) ? note > 0 : FindFlag(stFlagID) is { } flag && Player.GetScenarioFlag(flag.Key);

    [Command]
    public void SetScenarioFlag(string stFlagID, bool isOn)
    {
        // Flags and variables share the notes: in a replay, setting variable "x" to 3 also makes
        // flag "x" read as on. The ID is not checked against the table here.
        if (Hub.Scenes.IsDoScriptAlbumMode)
            notes[stFlagID] = isOn ? 1 : 0;
        else if (FindFlag(stFlagID) is { } flag)
            Player.SetScenarioFlag(flag.Key, isOn);
    }

    /// <summary>
    /// Gives the number in the flag's row, not whether the flag is on; 0 if there is no such row.
    /// </summary>
    [Command] public int GetScenarioFlagIndex(string stFlagID) => FindFlag(stFlagID)?.Value ?? 0;

    /// <summary>
    /// Unlike flags, variables have no table: the key goes to the player's data as it is.
    /// </summary>
    [Command] public int GetScenarioVariable(string key) => notes.TryGetValue(key, out var note) ? note : Player.GetScenarioVariable(key);

    [Command]
    public void SetScenarioVariable(string key, int nValue)
    {
        if (Hub.Scenes.IsDoScriptAlbumMode)
            notes[key] = nValue;
        else
            Player.SetScenarioVariable(key, nValue);
    }

    /// <summary>
    /// Needed after a replay, because the getters look at the notes in any mode: one left behind
    /// would hide the saved value from later scenes.
    /// </summary>
    public void ClearScene() => notes.Clear();

    /// <summary>The story goes on in another episode; what lies behind the player is noted.</summary>
    [Command(Lasts = true)]
    public void SetScenarioNumber(int nSeason, int nFile, int nEpisode)
    {
        // This local notes is the player's EtcParameter and hides the field of the same name.
        // Everything below must be read before SetScenarioNumber, which replaces the numbers
        // compared here.
        var (now, notes) = (Player.GameParameter.ScenarioParameter, Player.GameParameter.EtcParameter);
        // With season 0 there is no earlier episode to note.
        if (now.ScenarioSeason > 0)
        {
            // From season 1, file 2, episode 3 to season 1, file 3, episode 1, the season's note
            // stays, the casefile's becomes 2, and the episode's becomes the current progress.
            if (nSeason != now.ScenarioSeason)
                notes.CurrentSeasonClearNum = now.ScenarioSeason;
            if (nFile != now.ScenarioFile)
                notes.CurrentCasefileClearNum = now.ScenarioFile;
            // Takes the progress reached, not the episode's number, unlike the two notes above.
            if (nFile != now.ScenarioFile || nEpisode != now.ScenarioEpisode)
                notes.CurrentEpisodeClearNum = now.ScenarioProgress;
        }
        Player.SetScenarioNumber(nSeason, nFile, nEpisode);
    }

    [Command] public int GetCurrentPuzzleNum() => Player.GetPuzzleStageNo();

    [Command] public void DoSaveGameParameter() => Hub.DoSaveGameParameter();

    // ---- what is offered now

    [Command] public void AddScenario(string stInfoID) => Story.AddScenarioInfo(stInfoID, Hub.Tables.ScenarioDatabase);

    [Command] public void RemoveScenario(string stInfoID) => Story.RemoveScenarioInfo(stInfoID);

    [Command("AddSubScenario")]
    public void AddSubScenarioInfo(string stSetInfoID) => Story.AddSubScenarioInfo(
        stSetInfoID, Player, Hub.Tables.ScenarioFlagDataBase, Hub.Tables.SubScenarioDataBase, Hub.Tables.ScenarioDatabase,
        Hub.Tables.ScenarioProgressDataBase);

    [Command] public void RemoveSubScenario(string stInfoID) => Story.RemoveSubScenarioInfo(stInfoID);

    [Command]
    public void AddMainMenuKeyData(string stInfoID, bool bIsLock) =>
        Story.AddMainMenuKeyData(stInfoID, Hub.Tables.MainMenuKeyDataBase, bIsLock);

    /// <summary>
    /// Scripts call this RemoveCasefileInfo, though it removes an entry that AddMainMenuKeyData has
    /// added.
    /// </summary>
    [Command("RemoveCasefileInfo")] public void RemoveMainMenuKeyData(string stInfoID) => Story.RemoveMenuKeyData(stInfoID);

    [Command]
    public void AddPersonFileInfo(int nPersonFileIndex, string stItemSpriteID, string stNameID, string stExplanationID, string stInfoID) =>
        Story.AddPersonFileInfo(new PersonFileInfo(nPersonFileIndex, stItemSpriteID, stNameID, stExplanationID, stInfoID));

    [Command] public void SetInvestigationNum(int nValue) => Story.InvestigationNum = nValue;

    [Command] public void AddInvestigationNum(int nAddValue) => Story.InvestigationNum += nAddValue;

    [Command] public void SubInvestigationNum(int nSubValue) => Story.InvestigationNum -= nSubValue;

    [Command] public int GetInvestigationNum() => Story.InvestigationNum;

    [Command] public bool IsCanNextCasefileMove() => Story.IsCanNextCasefileMove;

    ScenarioFlagDataBase.FlagData? FindFlag(string id) => Known(Hub.Tables.ScenarioFlagDataBase.GetData(id), id);

    /// <summary>
    /// Hands the row back unchanged, null included, so each caller chooses its own fallback: 0,
    /// false or doing nothing. The type T is there to name the table in the log.
    /// </summary>
    static T? Known<T>(T? row, string id) where T : class
    {
        if (row is null)
            Log.Error($"A script asks for \"{id}\", which {TableLayout.Of(typeof(T)).Name} does not have");
        return row;
    }

    // ---- what the menus show

    [Command] public void DoMainMenuKeyDataSetting() => Hub.Tables.DoMainMenuKeyDataSetting();

    [Command] public void DoMainMenuProfileDataSetting() => Hub.Tables.DoMainMenuProfileDataSetting();

    [Command] public void DoSubMissionDataSetting() => Hub.Tables.DoSubMissionDataSetting();

    /// <summary>
    /// Like the command below, it goes straight to the tables and past the notes, so what a
    /// replayed scene has noted still stands afterwards.
    /// </summary>
    [Command] public void ScenarioFlagAllInitForGroup(string stGroupName) => Hub.Tables.ScenarioFlagAllInitForGroup(stGroupName);

    [Command]
    public void ScenarioFlagAllInitForGroupNameContains(string stContainsName) =>
        Hub.Tables.ScenarioFlagAllInitForGroupNameContains(stContainsName);
}
