using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// Who may act: it names what holds the player back, and shows the buttons and what else was asked for as soon as nothing does. The
/// player is never locked out: whoever holds the gate for much longer than their performance can take is named and passed over.
/// </summary>
public sealed class Gate : IWindowHost
{
    /// <summary>Seconds. No performance without a window or a script takes a third of it.</summary>
    const float Patience = 20;

    readonly AdventureManager hub;
    readonly StartPopupQueue startPopups;
    readonly Dictionary<string, Action<bool>> buttons = [];
    bool isRequestLocked, wantsMainPartUI, wantsCounters, countersUpdate;
    float held;

    internal Gate(AdventureManager hub) => (this.hub, startPopups) = (hub, new StartPopupQueue(() => IsPlaceFree));

    /// <summary>What was last said to all buttons.</summary>
    public bool NowAllButtonActive { get; private set; } = true;

    /// <summary>Something waits or is shown that is more than the next step or a spoken line.</summary>
    internal bool HasNews => startPopups.HasNews;

    /// <summary>A script runs, a window waits for the player, or the server is asked, which has limits of its own.</summary>
    bool IsBusy => hub.IsLoginBonusRunning || startPopups.IsPatient || ScriptManager.Instance.IsActiveScript()
        || hub.UI?.PopupUI.IsOpen == true || MessageDialogManager.Instance.IsOpen;

    public NotUserActionType GetNotUserActionType() =>
        (hub.Taps.CheckScreenFadeDone() ? 0 : NotUserActionType.ScreenFade)
        | (ScriptManager.Instance.IsActiveScript() ? NotUserActionType.DoScript : 0)
        | (hub.UI?.PopupUI?.IsActiveObjects() == true ? NotUserActionType.ActivePopup : 0)
        | (isRequestLocked ? NotUserActionType.LockRequestUI : 0)
        | (hub.Scenes.ListRequestScenairoVariable.Count > 0 ? NotUserActionType.RequestScenairo : 0)
        | (hub.Scenes.IsLoadingScript ? NotUserActionType.LoadingLua : 0)
        | (startPopups.IsShowing ? NotUserActionType.StartPopup : 0);

    public bool CanUserAction() =>
        hub.UI is not null && hub.EnableSequenceType == SequenceType.OnPart && GetNotUserActionType() == NotUserActionType.None;

    /// <summary>Nothing lies before the place: no window, no lesson, and no gauge that rises.</summary>
    internal bool IsPlaceFree => CanUserAction() && !hub.IsRequestInvestigationGauge && hub.UI!.InvestigationGauge.IsPerformDone;

    public void LockRequestUI() => isRequestLocked = true;

    public void UnLockRequestUI() => isRequestLocked = false;

    /// <summary>Shows something on arrival, in its turn.</summary>
    public void EntryAdventureStartPopup(IAdventureStartPopup popup) => startPopups.Entry(popup);

    public bool IsStartRequestProcessingAllDone() => hub.Scenes.ListRequestScenairoVariable.Count == 0
        && !hub.IsRequestInvestigationGauge && !wantsMainPartUI && !wantsCounters;

    /// <summary>
    /// Names a group of buttons, so that all can be switched at once. Whoever comes while they are off begins switched off.
    /// </summary>
    public void EntryButtonActiveAction(string stName, Action<bool> action)
    {
        buttons[stName] = action;
        if (!NowAllButtonActive)
            action(false);
    }

    /// <summary>Another one may have taken the name over before this one has gone.</summary>
    public void RemoveButtonActiveAction(string stName, Action<bool> action)
    {
        if (buttons.GetValueOrDefault(stName) == action)
            buttons.Remove(stName);
    }

    public void SetAllButtonActive(bool isActive)
    {
        NowAllButtonActive = isActive;
        foreach (var action in buttons.Values.ToArray())
            action(isActive);
    }

    /// <summary>Shows the place's buttons as soon as the player can act.</summary>
    public void RequestMainPartUIActiveWaitCanUserAction() => wantsMainPartUI = true;

    /// <summary>Shows the counters as soon as the player can act.</summary>
    public void RequestParamUIActive(bool bIsNumUpdate) => (wantsCounters, countersUpdate) = (true, bIsNumUpdate);

    // ---- windows

    /// <summary>A script shows and hides the screen itself, but for a lesson, which leaves it to the window to which it leads.</summary>
    public void MakeWay(bool keepsCounters = false)
    {
        if (hub.UI is not { } screen || ScriptManager.Instance.IsActiveScript() && !hub.Scenes.IsDoScriptTutorialMode)
            return;
        screen.RequestParameterUIActive(keepsCounters, keepsCounters, false);
        screen.RequestMainPartUIActive(false);
    }

    public void ComeBack()
    {
        if (ScriptManager.Instance.IsActiveScript())
            return;
        RequestParamUIActive(true);
        RequestMainPartUIActiveWaitCanUserAction();
    }

    bool IWindowHost.IsAtRest => CanUserAction();

    void IWindowHost.Open(ePopupUIType window) => hub.UI?.PopupUI.Open(window);

    bool IWindowHost.IsOpen(ePopupUIType window) => hub.UI?.PopupUI.IsActiveObject(window) == true;

    // ---- from frame to frame

    internal void ShowNext() => startPopups.Step();

    internal void ServeHud()
    {
        if (!wantsMainPartUI && !wantsCounters || !CanUserAction())
            return;
        if (wantsMainPartUI)
            hub.UI!.RequestMainPartUIActive(true);
        if (wantsCounters)
            // What has come in meanwhile is counted before the player's eyes.
            hub.UI!.RequestParameterUIActive(true, countersUpdate, countersUpdate);
        wantsMainPartUI = wantsCounters = countersUpdate = false;
    }

    internal void Watch()
    {
        var holders = GetNotUserActionType();
        var isHeld = hub.EnableSequenceType == SequenceType.OnPart && (holders != NotUserActionType.None || !NowAllButtonActive);
        if (!isHeld || hub.Parts.IsChangeScene() || IsBusy)
            held = 0;
        else if ((held += Framework.Global.DeltaTime) >= Patience)
        {
            Log.Error($"For {Patience} seconds the player could do nothing: {holders}{(NowAllButtonActive ? "" : ", all buttons are off")}"
                + $"{hub.UI?.PopupUI.NameMoving()}"
                + string.Concat(hub.Scenes.ListRequestScenairoVariable.Select(static request => $", {request.ScenarioInfoID} waits")));
            Open();
        }
    }

    /// <summary>Passes over whoever holds it.</summary>
    internal void Open()
    {
        held = 0;
        hub.Scenes.CancelRequests();
        startPopups.Skip();
        hub.UI?.PopupUI.StopMoving();
        hub.UI?.SetScreenFadeAlpha(0, 0, true);
        if (LoadingGimmick.Instance.Status == LoadingGimmick.LoadIngStatus.LoadingWait)
            LoadingGimmick.Instance.EndLoading();
        UnLockRequestUI();
        SetAllButtonActive(true);
        RequestMainPartUIActiveWaitCanUserAction();
        RequestParamUIActive(true);
    }

    /// <summary>The visit is over: nobody is switched any more.</summary>
    internal void Close() => buttons.Clear();
}
