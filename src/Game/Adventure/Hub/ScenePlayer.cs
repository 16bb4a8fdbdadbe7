using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>
/// What plays: scenes of the story, lessons, and scenes that are read again; now or in their turn. And what follows them.
/// </summary>
public sealed class ScenePlayer
{
    /// <summary>Begins the ids of side missions.</summary>
    public const string SubScenarioMark = "SSI_";

    const string SceneFolder = "Adventure/LuaScript/Scenario/", KnownMark = "KNOWN_";

    readonly AdventureManager hub;
    readonly List<ScenarioLuaVariable> requests = [];
    readonly ScriptLoads scripts;
    ScriptVariable? scene;
    Routine? replay;

    internal ScenePlayer(AdventureManager hub) => (this.hub, scripts) = (hub, new ScriptLoads(hub));

    /// <summary>The scene that is playing; empty when none is.</summary>
    public string PlayingScenarioID { get; private set; } = "";

    /// <summary>What it costs, until that is taken at its end: a purchase that arrives meanwhile saves the game too.</summary>
    public int PlayingScenarioIdeas { get; private set; }

    /// <summary>Where the story stood when it began.</summary>
    public (int Season, int Casefile, int Episode) PlayingScenarioNumber { get; private set; }

    public AfterScene After { get; set; }

    /// <summary>The scene is a lesson.</summary>
    public bool IsDoScriptTutorialMode => After == AfterScene.Here;

    /// <summary>The scene is read again: it costs and changes nothing.</summary>
    public bool IsDoScriptAlbumMode => After == AfterScene.Notebook && PlayingScenarioID.Length > 0;

    public IReadOnlyList<ScenarioLuaVariable> ListRequestScenairoVariable => requests;

    public bool IsLoadingScript => scripts.IsLoading;

    /// <summary>The scene has its place and its people, so that a curtain can open on it.</summary>
    public bool IsStageSet => hub.Parts.GetPartState() == ePartState.ScenarioPart && hub.Parts.CheckChangeAreaDone()
        && hub.GetLuaEventController()?.IsLoaded() != false;

    static ParameterManager Player => ParameterManager.Instance;

    /// <summary>The books of the last scene are closed.</summary>
    public bool IsScenarioEndDone() => hub.EnableSequenceType != SequenceType.EndScenario;

    public bool IsActiveScript() => scripts.IsActive;

    public ScriptVariable DoScript(LuaType luaType, string path, bool isCloseLoading = false) =>
        scripts.Start(luaType, path, isCloseLoading);

    /// <summary>Runs the script of a scene, and sees to it that the scene ends with it.</summary>
    public ScriptVariable PlayScene(string path, bool isCloseLoading = false) => scene = DoScript(LuaType.Scenario, path, isCloseLoading);

    /// <summary>The mission is on offer, and the player has the ideas that it costs.</summary>
    public bool CanMissionPlay(string stScenarioID) =>
        hub.AdvParameter.GetScenarioInfo(stScenarioID) is { } mission && Player.GetSparkleNum() >= mission.IdeaPoint;

    public bool CanMissionPlayCheckAll() =>
        hub.AdvParameter.CopyScenarioInfoList().Exists(mission => Player.GetSparkleNum() >= mission.IdeaPoint);

    /// <summary>
    /// Asks for a scene as soon as nothing else plays. Asked twice for the same, the second wish counts, in the first one's place.
    /// </summary>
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

    internal void CancelRequests()
    {
        while (requests.Count > 0)
        {
            var request = requests[0];
            requests.RemoveAt(0);
            request.Cancel?.Invoke();
        }
    }

    /// <summary>The visit is over: nobody hears of scenes that were asked for.</summary>
    internal void Close() => requests.Clear();

    /// <summary>Begins a scene now; its end takes what it costs. None when it is not on offer or too dear.</summary>
    public ScriptVariable? DoScenarioLuaScript(ScenarioLuaVariable request)
    {
        Player.GameParameter.PlayTimerParameter.SwitchTimer(PlayTimerParameter.Times.Adventure);
        var (id, story, screen) = (request.ScenarioInfoID, hub.AdvParameter, hub.UI);
        var (script, ideas) = request.IsMainScenario
            ? (story.GetScenarioInfo(id)?.ScriptID, story.GetScenarioInfo(id)?.IdeaPoint ?? 0)
            : (story.GetSubScenarioInfo(id)?.ScenarioData?.LuaScriptID, 0);
        if (script is null || Player.GetSparkleNum() < ideas)
            return null;
        if (request is { IsMainScenario: true, IsOneShot: true })
            story.RemoveScenarioInfo(id);
        if (request.HideMainUI)
        {
            screen?.RequestMainPartUIActive(false);
            screen?.RequestParameterUIActive(false, false, false);
        }
        var started = PlayScene(SceneFolder + script, request.IsCloseLoading);
        BeginPlaying(id, request.IsTutorial ? AfterScene.Here : AfterScene.Place, ideas);
        if (request.IsTutorial)
            screen?.MainPartUI.PopUpWindow.IsForceStopPopupMessage = true;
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
        var step = hub.Tables.ScenarioProgressDataBase.TryGetData(Player.GetScenarioProgress(), out var row) ? row.Key : "";
        InventoryLogManager.Instance.AddItemLog(
            ItemType.Idea, -PlayingScenarioIdeas, Player.GetSparkleNum(), FluctuationType.ScenarioPlay, PlayingScenarioID, step);
        PlayingScenarioIdeas = 0;
    }

    public void BeginPlaying(string id, AfterScene after, int ideas = 0)
    {
        var place = Player.GameParameter.ScenarioParameter;
        (PlayingScenarioID, After, PlayingScenarioIdeas) = (id, after, ideas);
        PlayingScenarioNumber = (place.ScenarioSeason, place.ScenarioFile, place.ScenarioEpisode);
    }

    /// <param name="after">What the place has to know when it is entered next.</param>
    public void EndPlaying(AfterScene after = AfterScene.None) =>
        (PlayingScenarioID, After, PlayingScenarioIdeas, PlayingScenarioNumber, scene) = ("", after, 0, default, null);

    /// <summary>The scene is over: its people and noises go, and its books are closed.</summary>
    public void EndScene()
    {
        hub.GetLuaEventController()?.ScenarioInitialize();
        hub.SetSequence(SequenceType.EndScenario);
    }

    internal void Step()
    {
        CheckScene();
        scripts.Sweep();
    }

    /// <summary>
    /// A scene whose script is missing, has failed or has ended without a word counts as seen: the player has paid for it, and the story
    /// must go on. When a scene was to lead to another that cannot begin, the way leads back to the place.
    /// </summary>
    void CheckScene()
    {
        if (hub.EnableSequenceType != SequenceType.OnPart)
            return;
        if (scene is { IsLoading: false } && scene.Script?.IsActive() != true)
            EndScene();
        else if (scene is null && hub.Parts.GetPartState() == ePartState.ScenarioPart && requests.Count == 0
            && !ScriptManager.Instance.IsActiveScript())
        {
            After = AfterScene.Place;
            hub.SetSequence(SequenceType.Setting);
        }
    }

    // ---- lessons

    /// <summary>Asks for a lesson that the player has not had yet; it plays in its turn, once.</summary>
    public bool RequestLesson(string id)
    {
        if (!IsLessonDue(id))
            return false;
        if (IsKnown(id))
        {
            EndLesson(id);
            return false;
        }
        hub.AdvParameter.AddScenarioInfo(id, hub.Tables.ScenarioDatabase);
        RequestDoScanrioLuaScript(Lesson(id) with
        {
            RequestDone = () => EndLesson(id),
            FinalCheck = CanBegin,
            Cancel = () => hub.AdvParameter.RemoveScenarioInfo(id)
        });
        return true;

        // Behind a window nobody sees it, and no other scene can begin from there: it comes with the next arrival.
        bool CanBegin() => IsLessonDue(id) && hub.UI?.PopupUI.IsActiveObjects() != true;
    }

    /// <summary>Begins a lesson at once, over whatever is open. It is given with its end: who breaks off hears it again.</summary>
    public bool BeginLesson(string id)
    {
        if (!IsLessonDue(id) || PlayingScenarioID.Length > 0 || ScriptManager.Instance.IsActiveScript())
            return false;
        hub.AdvParameter.AddScenarioInfo(id, hub.Tables.ScenarioDatabase);
        if (DoScenarioLuaScript(Lesson(id)) is null)
            return false;
        hub.Gate.SetAllButtonActive(false);
        return true;
    }

    static ScenarioLuaVariable Lesson(string id) =>
        new(id, IsMainScenario: true, HideMainUI: false, IsOneShot: true, IsCloseLoading: false, IsTutorial: true);

    bool IsLessonDue(string id) => hub.Tables.FindMission(id) is { } lesson && lesson.CanRead(
        Player, hub.Tables.ScenarioFlagDataBase, hub.Tables.ScenarioProgressDataBase, Player.GetScenarioProgress());

    /// <summary>The player has had the lesson, or needs it no longer.</summary>
    public void EndLesson(string id)
    {
        if (!hub.Tables.IsOpen(id))
            return;
        Player.SetScenarioFlag(hub.Tables.FindMission(id)!.ScenarioReadFlag, false);
        hub.DoSaveGameParameter();
    }

    /// <summary>The player uses already what the lesson is about, perhaps before the story comes to it.</summary>
    public void SkipLesson(string id)
    {
        EndLesson(id);
        if (IsKnown(id))
            return;
        Player.SetScenarioVariable(KnownMark + id, 1);
        hub.DoSaveGameParameter();
    }

    bool IsKnown(string id) => Player.GetScenarioVariable(KnownMark + id) > 0;

    // ---- scenes that are read again

    /// <summary>Shows a scene again that the player has seen.</summary>
    public void DoScriptAlbumMode(ScenarioDataBase.ScenarioItem scenarioItem)
    {
        if (replay is { IsRunning: true } || PlayingScenarioID.Length > 0)
            return;
        replay = hub.StartRoutine(Replay());

        IEnumerator<Wait> Replay()
        {
            // The last one may still be on its way out.
            while (hub.EnableSequenceType != SequenceType.OnPart)
                yield return Wait.Frame;
            BeginPlaying(scenarioItem.ID, AfterScene.Notebook);
            hub.UI?.RequestParameterUIActive(false, false, false);
            yield return Wait.For(hub.StartRoutine(LoadingGimmick.Instance.Cover()));
            hub.UI?.PopupUI?.SetPopupUIActive(false, false, ePopupUIType.MainMenu, true);
            hub.UI?.SetScreenFadeObjectActive(true);
            hub.UI?.SetScreenFadeAlpha(1, 0, false);
            PlayScene(scenarioItem.ScriptID, isCloseLoading: true);
        }
    }
}
