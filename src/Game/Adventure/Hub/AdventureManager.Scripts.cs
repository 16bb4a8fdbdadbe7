using Tavi.MasterData;
using Tavi.Online;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Starts scenes, now or in their turn.</summary>
public sealed partial class AdventureManager
{
    /// <summary>Begins the ids of side missions.</summary>
    public const string SubScenarioMark = "SSI_";

    const string SceneFolder = "Adventure/LuaScript/Scenario/";

    readonly List<ScenarioLuaVariable> requests = [];
    ScriptLoads scripts = null!;
    ScriptVariable? scene;

    /// <summary>The scene that is playing; empty when none is.</summary>
    public string PlayingScenarioID { get; private set; } = "";

    /// <summary>What it costs, until that is taken at its end: a purchase that arrives meanwhile saves the game too.</summary>
    public int PlayingScenarioIdeas { get; private set; }

    /// <summary>Where the story stood when it began.</summary>
    public (int Season, int Casefile, int Episode) PlayingScenarioNumber { get; private set; }

    /// <summary>The scene is a lesson.</summary>
    public bool IsDoScriptTutorialMode { get; set; }

    /// <summary>After the scene the player goes on where it began.</summary>
    public bool IsMoveOnPartAfterScenarioEnd { get; set; }

    public IReadOnlyList<ScenarioLuaVariable> ListRequestScenairoVariable => requests;

    protected override void OnCreate()
    {
        base.OnCreate();
        scripts = new ScriptLoads(this);
    }

    public bool IsActiveScript() => scripts.IsActive;

    public ScriptVariable DoScript(LuaType luaType, string path, bool isCloseLoading = false) => scripts.Start(luaType, path, isCloseLoading);

    /// <summary>The scene has its place and its people, so that a curtain can open on it.</summary>
    public bool IsStageSet => GetPartState() == ePartState.ScenarioPart && CheckChangeAreaDone() && commands?.IsLoaded() != false;

    /// <summary>Runs the script of a scene, and sees to it that the scene ends with it.</summary>
    public ScriptVariable PlayScene(string path, bool isCloseLoading = false) => scene = DoScript(LuaType.Scenario, path, isCloseLoading);

    /// <summary>The mission is on offer, and the player has the ideas that it costs.</summary>
    public bool CanMissionPlay(string stScenarioID) =>
        AdvParameter.GetScenarioInfo(stScenarioID) is { } mission && Player.GetSparkleNum() >= mission.IdeaPoint;

    public bool CanMissionPlayCheckAll() => AdvParameter.CopyScenarioInfoList().Exists(mission => Player.GetSparkleNum() >= mission.IdeaPoint);

    /// <summary>Asks for a scene as soon as nothing else plays. Asked twice for the same, the second wish counts, in the first one's place.</summary>
    public void RequestDoScanrioLuaScript(ScenarioLuaVariable request)
    {
        var place = requests.FindIndex(other => other.ScenarioInfoID == request.ScenarioInfoID);
        if (place < 0)
            requests.Add(request);
        else
            requests[place] = request;
    }

    /// <summary>Begins the next scene that was asked for, if nothing else plays.</summary>
    public ScriptVariable? StartRequestLua()
    {
        if (requests.Count == 0 || PlayingScenarioID.Length > 0 || ScriptManager.Instance.IsActiveScript())
            return null;
        var request = requests[0];
        requests.RemoveAt(0);
        if (request.FinalCheck?.Invoke() == false)
        {
            request.Cancel?.Invoke();
            return null;
        }
        var script = DoScenarioLuaScript(request);
        (script is null ? request.Cancel : request.RequestDone)?.Invoke();
        return script;
    }

    /// <summary>Begins a scene now; its end takes what it costs. None when it is not on offer or too dear.</summary>
    public ScriptVariable? DoScenarioLuaScript(ScenarioLuaVariable request)
    {
        Player.GameParameter.PlayTimerParameter.SwitchTimer(PlayTimerParameter.Times.Adventure);
        var id = request.ScenarioInfoID;
        var (script, ideas) = request.IsMainScenario
            ? (AdvParameter.GetScenarioInfo(id)?.ScriptID, AdvParameter.GetScenarioInfo(id)?.IdeaPoint ?? 0)
            : (AdvParameter.GetSubScenarioInfo(id)?.ScenarioData?.LuaScriptID, 0);
        if (script is null || Player.GetSparkleNum() < ideas)
            return null;
        if (request is { IsMainScenario: true, IsOneShot: true })
            AdvParameter.RemoveScenarioInfo(id);
        if (request.HideMainUI)
        {
            UI?.RequestMainPartUIActive(false);
            UI?.RequestParameterUIActive(false, false, false);
        }
        var started = PlayScene(SceneFolder + script, request.IsCloseLoading);
        BeginPlaying(id, ideas);
        IsDoScriptTutorialMode = IsMoveOnPartAfterScenarioEnd = request.IsTutorial;
        if (request.IsTutorial)
            UI?.MainPartUI.PopUpWindow.IsForceStopPopupMessage = true;
        LogEventManager.Instance.EpisodeStartLogEvent(
            id, ideas, Player.GetPuzzleStageNo(), Player.GameParameter.PlayTimerParameter.TotalTime);
        return started;
    }

    /// <summary>Takes what the scene costs. That belongs into one save with the mark that it was seen.</summary>
    public void PayForScene()
    {
        if (PlayingScenarioIdeas == 0)
            return;
        Player.SubSparkleNum(PlayingScenarioIdeas);
        var step = ScenarioProgressDataBase.TryGetData(Player.GetScenarioProgress(), out var row) ? row.Key : "";
        InventoryLogManager.Instance.AddItemLog(
            ItemType.Idea, -PlayingScenarioIdeas, Player.GetSparkleNum(), FluctuationType.ScenarioPlay, PlayingScenarioID, step);
        PlayingScenarioIdeas = 0;
    }

    public void BeginPlaying(string id, int ideas = 0)
    {
        var place = Player.GameParameter.ScenarioParameter;
        (PlayingScenarioID, PlayingScenarioIdeas) = (id, ideas);
        PlayingScenarioNumber = (place.ScenarioSeason, place.ScenarioFile, place.ScenarioEpisode);
    }

    public void EndPlaying() => (PlayingScenarioID, PlayingScenarioIdeas, PlayingScenarioNumber, scene) = ("", 0, default, null);

    /// <summary>The scene is over: its people and noises go, and its books are closed.</summary>
    public void EndScene()
    {
        commands?.ScenarioInitialize();
        SetSequence(SequenceType.EndScenario);
    }

    /// <summary>
    /// A scene whose script is missing, has failed or has ended without a word counts as seen: the player has paid for it, and the story
    /// must go on. When a scene was to lead to another that cannot begin, the way leads back to the place.
    /// </summary>
    void CheckScene()
    {
        if (EnableSequenceType != SequenceType.OnPart)
            return;
        if (scene is { IsLoading: false } && scene.Script?.IsActive() != true)
            EndScene();
        else if (scene is null && GetPartState() == ePartState.ScenarioPart && requests.Count == 0 && !ScriptManager.Instance.IsActiveScript())
        {
            IsChangeMainPartFromScenarioEnd = true;
            SetSequence(SequenceType.Setting);
        }
    }
}
