using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// The player is never locked out: whoever holds the gate for much longer than their performance can take is named and passed over.
/// </summary>
public sealed partial class AdventureManager
{
    /// <summary>Seconds. No performance without a window or a script takes a third of it.</summary>
    const float Patience = 20;

    float held;

    void WatchGate()
    {
        if (UI is not null && !IsChangeScene() && sequences.GetValueOrDefault(EnableSequenceType)?.HasFailed == true)
            GoOn();
        var holders = GetNotUserActionType();
        var isHeld = EnableSequenceType == SequenceType.OnPart && (holders != NotUserActionType.None || !NowAllButtonActive);
        if (!isHeld || IsChangeScene() || IsBusy)
            held = 0;
        else if ((held += Framework.Global.DeltaTime) >= Patience)
        {
            Log.Error($"For {Patience} seconds the player could do nothing: {holders}{(NowAllButtonActive ? "" : ", all buttons are off")}"
                + $"{UI?.PopupUI.NameMoving()}{string.Concat(requests.Select(static request => $", {request.ScenarioInfoID} waits"))}");
            OpenGate();
        }
    }

    /// <summary>A script runs, a window waits for the player, or the server is asked, which has limits of its own.</summary>
    bool IsBusy => IsLoginBonusRunning || startPopups.IsPatient || ScriptManager.Instance.IsActiveScript()
        || UI?.PopupUI.IsOpen == true || MessageDialogManager.Instance.IsOpen;

    /// <summary>A sequence has broken off: the next one stands in for it.</summary>
    void GoOn()
    {
        Log.Error($"{EnableSequenceType} has broken off");
        EndPlaying();
        IsChangeMainPartFromScenarioEnd = true;
        SetSequence(EnableSequenceType switch
        {
            SequenceType.EndScenario => SequenceType.Setting,
            SequenceType.Setting => SequenceType.SetPart,
            _ => SequenceType.OnPart
        });
        if (EnableSequenceType == SequenceType.OnPart)
            OpenGate();
    }

    void OpenGate()
    {
        held = 0;
        while (requests.Count > 0)
        {
            var request = requests[0];
            requests.RemoveAt(0);
            request.Cancel?.Invoke();
        }
        startPopups.Skip();
        UI?.PopupUI.StopMoving();
        UI?.SetScreenFadeAlpha(0, 0, true);
        if (LoadingGimmick.Instance.Status == LoadingGimmick.LoadIngStatus.LoadingWait)
            LoadingGimmick.Instance.EndLoading();
        UnLockRequestUI();
        SetAllButtonActive(true);
        RequestMainPartUIActiveWaitCanUserAction();
        RequestParamUIActive(true);
    }
}
