using Tavi.Framework;
using Tavi.MasterData;

namespace Tavi.Adventure;

/// <summary>How a scene goes on, waits, ends, and leads to the next one.</summary>
public sealed class SceneCommands(LuaEventController bridge)
{
    AdventureManager Hub => bridge.Hub;

    // ---- the end, and the next scene

    [Command("ScenarioEndProcessing")] public void ScenarioEnd() => Hub.Scenes.EndScene();

    [Command] public bool CheckScenarioEndDone() => Hub.Scenes.IsScenarioEndDone() && Hub.Scenes.After != AfterScene.NextScene;

    /// <summary>From this scene the player comes back without the loading screen.</summary>
    [Command]
    public void LockChangeMainPartLoadingGimmick()
    {
        if (Hub.Scenes.After is AfterScene.None or AfterScene.Place)
            Hub.Scenes.After = AfterScene.NextScene;
    }

    [Command(Lasts = true)]
    public void ForceDoScenarioLuaScript(string stScenarioInfoID, bool bMainScenario, bool bHideMainUI)
    {
        var next = Scene(stScenarioInfoID, bMainScenario, bHideMainUI);
        // Of two scenes at once only one would ever end.
        if (Hub.Scenes.PlayingScenarioID.Length > 0)
            Hub.Scenes.RequestDoScanrioLuaScript(next);
        else
            Hub.Scenes.DoScenarioLuaScript(next);
        LockChangeMainPartLoadingGimmick();
    }

    [Command(Lasts = true)]
    public void DoScenarioLuaScript(string stScenarioInfoID, bool bMainScenario, bool bHideMainUI) =>
        Hub.Scenes.RequestDoScanrioLuaScript(Scene(stScenarioInfoID, bMainScenario, bHideMainUI));

    /// <summary>The scene is offered no longer once it begins.</summary>
    [Command(Lasts = true)]
    public void DoScenarioLuaScriptOneShot(string stScenarioInfoID, bool bMainScenario, bool bHideMainUI) =>
        Hub.Scenes.RequestDoScanrioLuaScript(Scene(stScenarioInfoID, bMainScenario, bHideMainUI) with { IsOneShot = true });

    [Command(Lasts = true)]
    public void DoTutorialScenarioLuaScript(string stScenarioInfoID, bool bMainScenario, bool bHideMainUI) =>
        Hub.Scenes.RequestDoScanrioLuaScript(
            Scene(stScenarioInfoID, bMainScenario, bHideMainUI) with { IsOneShot = true, IsTutorial = true });

    static ScenarioLuaVariable Scene(string id, bool isMain, bool hidesMainUI) =>
        new(id, isMain, hidesMainUI, IsOneShot: false, IsCloseLoading: false, IsTutorial: false);

    [Command]
    public bool IsNowMissionFlagNameMatch(string stCheckFlagName) =>
        Hub.Scenes.PlayingScenarioID.Length > 0
        && Hub.Tables.ScenarioDatabase.SearchScenarioTable(Hub.Scenes.PlayingScenarioID, out var mission) == ScenarioDataBase.Result.OK
        && mission!.ScenarioReadFlag == stCheckFlagName;

    // ---- loading

    // Texts are read one by one when they are shown: there is nothing to load.

    [Command] public bool LoadMessage(string stMessageID) => false;

    [Command] public bool LoadSubMessage(string stMessageID) => false;

    [Command] public bool LoadTutorialMessage() => false;

    [Command] public bool CheckLoaded() => bridge.IsLoaded();

    // ---- waiting

    /// <summary>The player wants to go on. A line that was said since then has used that up.</summary>
    [Command]
    public bool CheckNextActionEvent() =>
        Hub.Taps.IsNextAction && bridge.Get<MessageCommands>().LastFrame != World.Current.Clock.Frame;

    [Command] public void StartWaitTime(float fWaitTime) => TimeManager.Instance.StartWaitTime(fWaitTime);

    [Command] public bool CheckWaitTimeDone() => TimeManager.Instance.IsWaitTimeDone();

    [Command] public bool CheckChangeSceneDone() => !Hub.Parts.IsChangeScene();
}
