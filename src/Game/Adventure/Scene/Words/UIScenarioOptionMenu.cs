using Tavi.Framework;
using Tavi.Online;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// How the player reads a scene: fast, by itself, what was said before, without any words over the picture; and the way out of one that is
/// seen again. One of these at a time, and while it lasts, taps do not turn the page.
/// </summary>
public sealed class UIScenarioOptionMenu : Component
{
    const float FAST_SPEED = 10, AUTO_WAIT_TIME = 2.5f;

    [Part] readonly Animator rootAnimator = null!;
    [Part] readonly UIScenarioLogWindow logWindow = null!;
    [Part("OpenButton")] readonly Button openButton = null!;
    [Part("FoldButton")] readonly Button foldButton = null!;
    [Part("FastToggle")] readonly Toggle fast = null!;
    [Part("AutoToggle")] readonly Toggle auto = null!;
    [Part("LogButton")] readonly Button logButton = null!;
    [Part("HideButton")] readonly Button hideButton = null!;
    [Part("EndButton")] readonly Button endButton = null!;

    readonly HashSet<string> fastModeStops = [];
    Mode mode = Mode.Max;
    (string Name, string Sentence)? held;

    public enum Mode
    {
        Fast = 0, Auto = 1, Log = 2, UIHide = 3, UIEndScenario = 4, Max = 5
    }

    /// <summary>Everything that disappears when the player wants to see the picture alone.</summary>
    [Setting] public CanvasGroup? Words { get; set; }

    /// <summary>That of the adventure, if it runs.</summary>
    public static UIScenarioOptionMenu? Current => AdventureManager.GetInstance()?.UI.OrNull()?.ScenarioPartUI.OptionMenu;

    public bool IsFastMode => mode == Mode.Fast;

    /// <summary>The player reads without touching anything.</summary>
    public bool IsAutoMode => mode == Mode.Auto;

    /// <summary>Seconds until the story goes on by itself.</summary>
    public float NowAutoWaitTime { get; private set; }

    static AdventureManager Hub => AdventureManager.Instance;

    /// <summary>The touch that has just begun is meant for a button.</summary>
    static bool IsButtonTouched =>
        InputManager.GetInputDown()
            && InputManager.GetCursorOnScreenObject().Exists(static thing => thing.GetInParents<Button>() is not null);

    // ---- modes

    public void SwitchMode(Mode next, bool isActive)
    {
        if (!isActive)
            next = Mode.Max;
        if (next == mode || next == Mode.Fast && fastModeStops.Count > 0)
            return;
        var before = mode;
        mode = next;
        Switch(before, false);
        Switch(next, true);
        fast.Set(mode == Mode.Fast, tells: false);
        auto.Set(mode == Mode.Auto, tells: false);
    }

    void Switch(Mode which, bool isOn)
    {
        switch (which)
        {
            case Mode.Fast:
                SetSpeed(isOn ? FAST_SPEED : 1);
                LogEventManager.Instance.UseScenarioSkip = isOn;
                break;
            case Mode.Auto:
                NowAutoWaitTime = 0;
                break;
            case Mode.Log:
                logWindow.OpenOrClose(isOn, () => SwitchMode(Mode.Log, false));
                break;
            case Mode.UIHide:
                Words?.Alpha = isOn ? 0 : 1;
                Words?.TakesTouches = !isOn;
                break;
            case Mode.UIEndScenario when isOn:
                MessageDialogCreator.SkipScene(UIEndScenarioConfirm.ForceEndScenario, () => SwitchMode(Mode.UIEndScenario, false));
                break;
            case Mode.UIEndScenario:
                MessageDialogCreator.WithdrawSkipScene();
                break;
        }
    }

    void SetSpeed(float speed)
    {
        Object.GetInParents<UIAdventureScenarioPart>()?.SetSpeed(speed);
        AdventureManager.GetInstance()?.AdventureScene?.AdventureScenarioPart?.CharaManager.SetSpeed(speed);
    }

    /// <summary>Folds the buttons away or out again.</summary>
    public void MenuOpenClose(bool isOpen)
    {
        if (mode == Mode.Max && rootAnimator.Is(isOpen ? "CloseWait" : "OpenWait"))
            rootAnimator.SetTrigger(isOpen ? "Open" : "Close");
    }

    /// <summary>Something must not be skipped. The same name takes the ban away.</summary>
    public void AddStopFastModeSwitch(string name) => fastModeStops.Add(name);

    public void RemoveStopFastModeSwitch(string name) => fastModeStops.Remove(name);

    /// <summary>A new sentence is given its whole time.</summary>
    public void ResetAutoWaitTime() => NowAutoWaitTime = AUTO_WAIT_TIME;

    // ---- the backlog

    /// <param name="isTextBuffer">Waits until the next thing that was said, and stands after it.</param>
    public void AddLogText(string name, string sentence, bool isTextBuffer)
    {
        if (!isTextBuffer)
            logWindow.Add(name, sentence);
        if (held is { Sentence.Length: > 0 } answer)
            logWindow.Add(answer.Name, answer.Sentence);
        held = isTextBuffer ? (name, sentence) : null;
    }

    public void DestroyLogContents()
    {
        held = null;
        logWindow.DestroyContents();
    }

    // ---- from frame to frame

    protected override void OnFrame()
    {
        var isFree = fastModeStops.Count == 0;
        fast.IsInteractable = auto.IsInteractable =
            hideButton.IsInteractable = openButton.IsInteractable = foldButton.IsInteractable = isFree;
        logButton.IsInteractable = isFree && mode != Mode.Log && logWindow.ListLogData.Count > 0;
        // The touch that ends a mode does not turn the page as well.
        Hub.Taps.IsForceStopTapNextAction = mode != Mode.Max || IsButtonTouched;
        switch (mode)
        {
            case Mode.Fast when isFree && InputManager.GetInputDown() && !InputManager.GetCursorOnScreenObject().Contains(fast.Object):
            case Mode.UIHide when InputManager.GetInputDown():
                SwitchMode(mode, false);
                break;
            case Mode.Fast when Hub.Taps.CheckAllActionDone():
                Hub.Taps.IsRequestNextAction = true;
                break;
            case Mode.Auto:
                WaitForNextAction();
                break;
        }
    }

    void WaitForNextAction()
    {
        if (NowAutoWaitTime > 0)
        {
            NowAutoWaitTime -= Global.DeltaTime;
            Hub.Taps.IsRequestNextAction |= NowAutoWaitTime <= 0;
        }
        else if (Hub.Taps.CheckAllActionDone())
            ResetAutoWaitTime();
    }

    // ---- life

    protected override void OnCreate()
    {
        openButton.Clicked.Add(() => MenuOpenClose(true));
        foldButton.Clicked.Add(() => MenuOpenClose(false));
        fast.Changed.Add(isOn => SwitchMode(Mode.Fast, isOn));
        auto.Changed.Add(isOn => SwitchMode(Mode.Auto, isOn));
        logButton.Clicked.Add(() => SwitchMode(Mode.Log, true));
        hideButton.Clicked.Add(() => SwitchMode(Mode.UIHide, true));
        endButton.Clicked.Add(() => SwitchMode(Mode.UIEndScenario, true));
    }

    protected override void OnActivate()
    {
        logWindow.Object.SetActive(false);
        endButton.Object.SetActive(Hub.Scenes.IsDoScriptAlbumMode);
    }

    protected override void OnDeactivate()
    {
        fastModeStops.Clear();
        SwitchMode(Mode.Max, false);
        AdventureManager.GetInstance()?.Taps.IsForceStopTapNextAction = false;
    }
}
