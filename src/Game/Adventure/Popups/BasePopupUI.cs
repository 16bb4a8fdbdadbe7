using Tavi.Online;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// What all windows of the adventure have in common: they open and close with a sound, the counters make way for them, and the back key,
/// the close button "Close_Button" or a tap beside them closes them. A window's own class holds only what is its own.
/// </summary>
public abstract class BasePopupUI : Component, IAdvPopupUI
{
    Routine? closing;
    bool areButtonsOn = true, isTouchBeside;

    [Part] protected WindowMotion Motion { get; } = null!;

    [Part] protected Animator Animator { get; } = null!;

    [Part("Close_Button")] protected Button CloseButton { get; } = null!;

    /// <summary>What a tap must miss to close the window; without it only buttons close it.</summary>
    [Part("Body")] protected Graphic? Body { get; }

    /// <summary>A tap beside it may close it now. One that was refused makes the next one count.</summary>
    public bool CanClose { get; set; } = true;

    /// <summary>Runs after the window has closed, in place of hiding it.</summary>
    public Action? CloseFinishedAction { get; set; }

    protected static AdventureManager Hub => AdventureManager.Instance;

    /// <summary>Lives, coins and ideas stay in sight, over the dark that the window lays on the place.</summary>
    protected virtual bool KeepsCounters => false;

    /// <summary>It ends when it closes, and the next one is made from what holds then.</summary>
    protected virtual bool IsMadeAnew => false;

    /// <summary>Over the game and beneath the system's own windows: the back key asks the newest first.</summary>
    string BackKeyName => GetType().Name;

    protected override void OnCreate()
    {
        CloseButton.Clicked.Add(OnForceClickCloseButton);
        Hub.Gate.EntryButtonActiveAction(ButtonActionName, SwitchButtons);
    }

    string ButtonActionName => $"{GetType().Name}_ButtonAction";

    /// <summary>All of the window at once. Each button keeps its own state, also one that is made while they are off.</summary>
    public CanvasGroup Group => field ??= Object.Get<CanvasGroup>() ?? Object.Add<CanvasGroup>();

    void SwitchButtons(bool isOn) => Group.IsInteractable = areButtonsOn = isOn;

    protected override void OnActivate()
    {
        CanClose = Group.TakesTouches = true;
        BackKeyManager.Instance.AddListener(BackKeyName, BackKeyManager.Priority.Dialog, OnClickCloseButton);
        Hub.Gate.MakeWay(KeepsCounters);
        if (KeepsCounters)
            Hub.UI?.SetPlaceDark(true);
        Motion.Open();
        Group.IsInteractable = areButtonsOn;
        PlayOpen();
    }

    protected virtual void PlayOpen() => SystemSound.PlayOpen();

    protected override void OnDeactivate()
    {
        closing = null;
        BackKeyManager.Instance.RemoveListener(BackKeyName);
        if (World.IsQuitting)
            return;
        if (KeepsCounters)
            AdventureManager.GetInstance()?.UI?.SetPlaceDark(false);
        if (IsMadeAnew)
        {
            AdventureManager.GetInstance()?.UI?.PopupUI.Forget(this);
            Object.Destroy();
        }
        AdventureManager.Running?.Gate.ComeBack();
    }

    protected override void OnDestroyed() => AdventureManager.GetInstance()?.Gate.RemoveButtonActiveAction(ButtonActionName, SwitchButtons);

    protected override void OnLateFrame()
    {
        // What was pressed may have gone by the end of the tap.
        if (InputManager.GetInputDown())
            isTouchBeside = Body is not null && IsBeside();
        if (isTouchBeside && areButtonsOn && Motion.IsTapped)
            OnClickCloseButton();
    }

    /// <summary>The touch has missed the window and everything that belongs to it.</summary>
    protected virtual bool IsBeside() => !InputManager.GetCursorOnScreenObject().Exists(thing => thing.Transform.IsWithin(Body!.Transform));

    /// <summary>The player wants to close it by the back key or a tap beside it.</summary>
    public virtual void OnClickCloseButton()
    {
        if (areButtonsOn && CanClose)
            Close();
        else
            CanClose = true;
    }

    public virtual void OnForceClickCloseButton() => Close();

    protected void Close()
    {
        if (!Object.IsActiveInScene || closing is { IsRunning: true })
            return;
        // Nothing on it can be pressed any more.
        Group.TakesTouches = false;
        closing = StartRoutine(CloseRoutine());
    }

    protected virtual IEnumerator<Wait> CloseRoutine()
    {
        yield return Wait.Frame;
        SystemSound.PlayClose();
        Motion.Close();
        while (!Motion.IsHidden)
            yield return Wait.Frame;
        LogEventManager.Instance.TapUILogEvent(LogEventManager.UIType.PopupWindow, Hub.Scenes.PlayingScenarioID);
        if (CloseFinishedAction is { } action)
            action();
        else
            Object.SetActive(false);
    }

    public virtual bool IsAnimDone() =>
        !Object.IsActiveInScene || closing is not { IsRunning: true } && (Animator.IsLooping || Animator.NormalizedTime >= 1);

    public virtual bool IsForceCloseOtherUI() => true;

    public virtual void SetActive(bool isActive, bool isAnim)
    {
        if (isActive || !isAnim)
            Object.SetActive(isActive);
        else
            OnForceClickCloseButton();
    }
}
