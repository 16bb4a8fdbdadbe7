using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Whether the player can act, what is still under way, and what a tap does.</summary>
public sealed partial class AdventureManager
{
    readonly StartPopupQueue startPopups;
    readonly Dictionary<string, Action<bool>> buttons = [];
    bool isRequestLocked, wantsMainPartUI, wantsCounters, countersUpdate;

    /// <summary>For one frame: the player, or the automatic reading, wants the next line.</summary>
    public bool IsNextAction { get; private set; }

    /// <summary>Asks for the next line as a tap would.</summary>
    public bool IsRequestNextAction { get; set; }

    /// <summary>Taps do not turn the page.</summary>
    public bool IsForceStopTapNextAction { get; set; }

    /// <summary>What a tap sounds like; buttons that have a sound of their own switch it off for their frame.</summary>
    public Sound? TapSe { get; set; }

    public bool IsForceStopTapSe { get; set; }

    /// <summary>What was last said to all buttons.</summary>
    public bool NowAllButtonActive { get; private set; } = true;

    public NotUserActionType GetNotUserActionType() =>
        (CheckScreenFadeDone() ? 0 : NotUserActionType.ScreenFade)
        | (ScriptManager.Instance.IsActiveScript() ? NotUserActionType.DoScript : 0)
        | (UI?.PopupUI?.IsActiveObjects() == true ? NotUserActionType.ActivePopup : 0)
        | (isRequestLocked ? NotUserActionType.LockRequestUI : 0)
        | (requests.Count > 0 ? NotUserActionType.RequestScenairo : 0)
        | (scripts.IsLoading ? NotUserActionType.LoadingLua : 0)
        | (startPopups.IsShowing ? NotUserActionType.StartPopup : 0);

    public bool CanUserAction() =>
        UI is not null && EnableSequenceType == SequenceType.OnPart && GetNotUserActionType() == NotUserActionType.None;

    /// <summary>Nobody speaks behind the gauge while it rises.</summary>
    bool CanShowNext() => CanUserAction() && !IsRequestInvestigationGauge && UI!.InvestigationGauge.IsPerformDone;

    public void LockRequestUI() => isRequestLocked = true;

    public void UnLockRequestUI() => isRequestLocked = false;

    /// <summary>Shows something on arrival, in its turn.</summary>
    public void EntryAdventureStartPopup(IAdventureStartPopup popup) => startPopups.Entry(popup);

    public bool IsScenarioEndDone() => EnableSequenceType != SequenceType.EndScenario;

    public bool CheckCharacterActionDone() => AdventureScene?.IsActionScenarioCharacter() != true;

    public bool CheckActionDone(string stCharaName) => AdventureScene?.IsActionScenarioCharacter(stCharaName) != true;

    public bool CheckScenarioCharaFadeDone(string stCharaName) => AdventureScene?.IsScenarioCharacterFadeAlphaDone(stCharaName) != false;

    public bool CheckWritingDone() => UI?.CheckScenarioWritingDone() != false;

    public bool CheckCenterWritingDone() => UI?.CheckCenterWritingDone() != false;

    public bool CheckScreenFadeDone() => UI is null || UI.CheckScreenFadeDone() && CheckLoadingGimmickDone();

    public bool CheckLoadingGimmickDone() => LoadingGimmick.Instance.Status == LoadingGimmick.LoadIngStatus.Waiting;

    public bool CheckScreenColorChangeDone() => UI?.CheckScreenColorChangeDone() != false;

    public bool CheckMapNotificationDone() => UI?.IsMapNotificationDone() != false;

    public bool CheckAllActionDone() =>
        CheckWritingDone() && CheckCenterWritingDone() && CheckCharacterActionDone() && CheckScreenFadeDone() && CheckScreenColorChangeDone();

    public bool IsStartRequestProcessingAllDone() => requests.Count == 0 && !IsRequestInvestigationGauge && !wantsMainPartUI && !wantsCounters;

    public int GetChoiceIndex(bool bIsWithSprite) => UI?.GetChoiceIndex(bIsWithSprite) ?? 0;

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

    void ServeHud()
    {
        if (!wantsMainPartUI && !wantsCounters || !CanUserAction())
            return;
        if (wantsMainPartUI)
            UI!.RequestMainPartUIActive(true);
        if (wantsCounters)
            // What has come in meanwhile is counted before the player's eyes.
            UI!.RequestParameterUIActive(true, countersUpdate, countersUpdate);
        wantsMainPartUI = wantsCounters = countersUpdate = false;
    }

    /// <summary>Brings everything under way to its end and asks for the next line.</summary>
    public void ForceNextAction()
    {
        ForceActionDone();
        IsNextAction = true;
    }

    /// <summary>A first tap completes what is being said and done, the next one turns the page.</summary>
    void CheckNextAction()
    {
        if (!IsForceStopTapNextAction && InputManager.GetInputDown())
        {
            if (InputManager.GetCursorOnObject().Exists(static thing => thing.Tag == TagName.AdventureNotNextAction))
            {
                IsRequestNextAction = false;
                return;
            }
        }
        else if (!IsRequestNextAction)
            return;
        IsRequestNextAction = false;
        if (CheckAllActionDone())
            IsNextAction = true;
        else
            ForceActionDone();
    }

    void ForceActionDone()
    {
        if (!CheckWritingDone())
            UI!.ForceWritingDone();
        if (!CheckCenterWritingDone())
            UI!.ForceCenterWritingDone();
        if (!CheckCharacterActionDone())
            AdventureScene!.ForceActionDoneScenarioCharacter();
        if (!CheckScreenColorChangeDone())
            UI!.ForceScreenColorChangeDone();
    }

    void PlayTap()
    {
        if (TapSe is { } sound && GetPartState() != ePartState.ScenarioPart && InputManager.GetInputDown() && !IsForceStopTapSe)
            SoundResourcesController.Instance.PlayOneShotSE(sound, SoundPriority.Normal, GetPartState().GetTapSeVolume());
        IsForceStopTapSe = false;
    }
}
