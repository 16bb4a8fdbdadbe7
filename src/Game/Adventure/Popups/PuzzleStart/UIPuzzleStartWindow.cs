using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>The window before a stage, as one of the adventure's: it opens it, waits for the player's answer, and goes there.</summary>
[Template("Adventure/Prefabs/Popup/PuzzleStartWindow")]
public sealed class UIPuzzleStartWindow : Component, IAdvPopupUI
{
    /// <summary>The scene that unlocks a booster in it: not known yet, or empty when none plays.</summary>
    string? unlocking;

    /// <summary>None while it is closed.</summary>
    public UIPuzzleStart? Window { get; private set; }

    static AdventureManager Hub => AdventureManager.Instance;

    public bool IsAnimDone() => Window.OrNull()?.IsOpen != false;

    public void SetActive(bool isActive, bool isAnim) => Object.SetActive(isActive);

    protected override void OnActivate()
    {
        Hub.Gate.MakeWay();
        var file = PuzzleResourceDefine.GetStageDataFileName();
        if (file.Length == 0 || AssetBundleLoader.Instance.LoadAssetSync<ScriptablePuzzleStage>(file) is not { } stage)
        {
            Toast.Show(TextManager.Instance.GetText(file.Length == 0 ? "UT9234" : "UT9233"));
            return;
        }
        Window = UIPuzzleStart.Instantiate(UIPuzzleStart.Mode.Normal, stage);
        if (Window is null)
            return;
        ShowPeople(false);
        // Over the adventure's own screen.
        Window.SetSortingLayer("UI_1");
        Window.SetCamera(CameraManager.Instance.MainCamera);
        Hub.Gate.EntryButtonActiveAction(nameof(UIPuzzleStartWindow), SwitchButtons);
        unlocking = null;
    }

    /// <summary>The booster that this stage brings has a padlock until somebody has said a word about it, once.</summary>
    void Unlock(UIPuzzleStart window)
    {
        if (unlocking is null)
        {
            var scene = window.NewBooster == BoosterType.None ? "" : PuzzleVariableData.GetUnlockScene(window.NewBooster);
            unlocking = scene.Length > 0 && Hub.Scenes.BeginLesson(scene) ? scene : "";
            if (unlocking.Length > 0)
                window.LockNewBooster();
        }
        // However the scene has ended.
        else if (unlocking.Length > 0 && Hub.Scenes.PlayingScenarioID != unlocking)
        {
            unlocking = "";
            window.DoBoostItemUnLock();
        }
    }

    /// <summary>On pancake days Carlos and his pile need the place beside the window.</summary>
    void ShowPeople(bool isOn)
    {
        if (isOn || Events.EventController.Instance.Pancakes.IsEventStart)
            MainPartInfoHolderManager.ShowPerson(null, this, isOn);
    }

    /// <summary>Each keeps its own state meanwhile, so that a padlock stays one.</summary>
    void SwitchButtons(bool isOn)
    {
        foreach (var button in Window.OrNull()?.AllButton ?? [])
            button.Enabled = isOn;
    }

    protected override void OnDeactivate()
    {
        Window.OrNull()?.Object.Destroy();
        Window = null;
        if (World.IsQuitting)
            return;
        ShowPeople(true);
        AdventureManager.Running?.Gate.ComeBack();
    }

    protected override void OnFrame()
    {
        if (Window.OrNull() is { } open)
            Unlock(open);
        var answer = Window.OrNull()?.Answer ?? UIPuzzleStart.Result.Cancel;
        if (answer == UIPuzzleStart.Result.None)
            return;
        if (answer == UIPuzzleStart.Result.Play)
            Play();
        else if (answer == UIPuzzleStart.Result.Failure)
            GetLives();
        else
            ParameterManager.Instance.TempParameter.CounterStopStageData.IsPuzzleCounterStop &= Hub.IsNowPuzzleCounterStop;
        Object.SetActive(false);
    }

    /// <summary>Whoever comes back with a life comes back to the stage.</summary>
    static void GetLives()
    {
        if (Hub.UI?.PopupUI is not { } popups)
            return;
        popups.Open<UILifeWindow>(ePopupUIType.LifeWindow)?.Closed = static () =>
        {
            if (ParameterManager.Instance.GameParameter.HeartParameter is { IsInfinity: true } or { Value: > 0 })
                Hub.SetPuzzleWindowActive(true, false);
        };
    }

    static void Play()
    {
        var player = ParameterManager.Instance;
        if (player.TempParameter.CounterStopStageData.IsPuzzleCounterStop
            && !player.GameParameter.PuzzleCounterStopParameter.IsCanPuzzleCounterStopForTime
            || !PuzzleResourceDefine.TryGetPuzzleStartData(out var puzzleType, out var stageType, out var number, out var name))
        {
            Toast.Show(TextManager.Instance.GetText("UT9233"));
            return;
        }
        player.TempParameter.PuzzleStartParameter.Set(puzzleType, stageType, number, name);
        LogEventManager.Instance.TapUILogEvent(LogEventManager.UIType.PuzzlePlayButton, Hub.Scenes.PlayingScenarioID);
        Hub.Parts.Leave(GameSceneType.PUZZLE);
    }
}
