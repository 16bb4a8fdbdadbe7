/*
 * Passes a script's orders to the adventure UI and answers its questions about how far counters,
 * buttons, popups and the investigation gauge have got. Orders are sent off without waiting; the
 * script then polls the matching check until it is true. While there is no UI or no gauge, orders
 * to them do nothing and the "done" checks answer true, so a waiting script is not held up.
 * Locking requests and stopping the gauge go together and must be undone together.
 */
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>What lies over the place: counters, buttons, the investigation's gauge, and whether a window is open.</summary>
public sealed class HudCommands(LuaEventController bridge)
{
    AdventureManager Hub => bridge.Hub;

    UIInvestigationGaugeMove? Gauge => Hub.UI?.InvestigationGauge;

    // ---- counters and buttons

    [Command] public void SetParameterUIActive(bool bIsActive) => Hub.UI?.RequestParameterUIActive(bIsActive, true, false);

    /// <summary>
    /// Comparing with "!= false" turns the null of a missing UI into true; a plain "== true" would
    /// keep the script waiting.
    /// </summary>
    [Command] public bool IsParamUIAppearDone() => Hub.UI?.IsParameterUIActiveAnimState("Wait") != false;

    [Command] public bool IsParamUIDisAppearDone() => Hub.UI?.IsParameterUIActiveAnimState("InvisibleWaitting") != false;

    [Command] public bool IsParamUIAnimDone() => Hub.UI?.CheckParameterUIReady() != false;

    [Command] public void SetMainPartUIActve(bool bIsActive) => Hub.UI?.RequestMainPartUIActive(bIsActive);

    [Command] public void SetAdvAllButtonActive(bool bIsActive) => Hub.Gate.SetAllButtonActive(bIsActive);

    [Command] public void HidePauseSmallLoadingObject(bool bIsHide) => LoadingGimmick.Instance.HidePauseSmallObject(bIsHide);

    /// <summary>What was asked for waits, and the gauge stays.</summary>
    [Command]
    public void LockRequestUI()
    {
        Hub.Gate.LockRequestUI();
        SetIsForceStopRequestToInvestigationGauge(true);
    }

    /// <summary>
    /// Undoes both halves of LockRequestUI; releasing the gate alone would leave the gauge's stop
    /// request standing.
    /// </summary>
    [Command]
    public void UnLockRequestUI()
    {
        Hub.Gate.UnLockRequestUI();
        SetIsForceStopRequestToInvestigationGauge(false);
    }

    // ---- windows

    [Command] public bool CheckPopupUIActionDone() => Hub.UI?.PopupUI.IsActionDone() != false;

    /// <summary>
    /// Here a missing UI gives false, the reverse of the check above: no popup can be open without
    /// one.
    /// </summary>
    [Command] public bool CheckPopupUIActive() => Hub.UI?.PopupUI.IsActiveObjects() == true;

    // ---- the gauge

    [Command] public void DoInvestigationPerform(bool bIsForce) => Hub.UI?.DoInvestigationGaugePerform(false);

    [Command]
    public void SetIsForceStopRequestToInvestigationGauge(bool bIsStop)
    {
        // The request is entered under this controller's name and taken back by the same name, so
        // requests entered under other names stay in force.
        if (bIsStop)
            Gauge?.IsForceStopRequest.Add(nameof(LuaEventController));
        else
            Gauge?.IsForceStopRequest.Remove(nameof(LuaEventController));
    }

    [Command] public void ForceCloseToInvestigationGauge() => Gauge?.ForceClose();

    [Command]
    public void SetRequestInvestigationGaugeData(string stScenarioID)
    {
        // Result.OK is what allows "mission!" in the next line; an ID that is not found leaves the
        // gauge's data as they were.
        if (Hub.Tables.ScenarioDatabase.SearchScenarioTable(stScenarioID, out var mission) == MasterData.ScenarioDataBase.Result.OK)
            Hub.UI?.SetRequestInvestigationGaugeData(AdventureTexturePathGetter.GetPath(mission!.IconID), mission.TitleID);
    }

    [Command]
    public void SetRequestInvestigationGaugeDataForLatestScenarioID() =>
        SetRequestInvestigationGaugeData(Hub.AdvParameter.LatestScenarioID);

    [Command] public bool CheckInvestigationGaugePerformDone() => Gauge?.IsPerformDone != false;

    /// <summary>
    /// Asks that it is not loading, so a missing gauge counts as loaded.
    /// </summary>
    [Command] public bool CheckInvestigationGaugeLoaded() => Gauge?.IsLoading != true;

    /// <summary>Notes of whoever writes the script; the game has no ear for them.</summary>
    [Command] public void DebugLog(string stText) { }
}
