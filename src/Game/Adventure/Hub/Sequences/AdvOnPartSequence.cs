using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>The player looks around and acts. Scenes that were asked for begin here.</summary>
sealed class AdvOnPartSequence(AdventureManager hub) : AdvSequence(hub)
{
    /// <summary>Seconds without a touch after which a new day may begin.</summary>
    const float QuietTime = 3;

    bool isBackKeyDue;
    float quiet;

    public override void OnActivate() => (isBackKeyDue, quiet) = (true, 0);

    public override void OnFrame()
    {
        Hub.Scenes.StartRequestLua();
        quiet = Hub.Gate.CanUserAction() && !InputManager.GetInputDown() ? quiet + Global.DeltaTime : 0;
        if (quiet >= QuietTime && Hub.Parts.GetPartState() == ePartState.MainPart && TimeManager.Instance.CurrentLocalTime().Date > Hub.Day)
        {
            // The game was left open overnight: the day brings what it brings to everybody. Nobody leaves in the midst of it.
            Hub.Gate.SetAllButtonActive(false);
            Hub.Scenes.After = AfterScene.Place;
            Hub.SetSequence(SequenceType.Setting);
            return;
        }
        if (!isBackKeyDue || !IsFree())
            return;
        isBackKeyDue = false;
        BackKeyManager.Instance.SetEnable(true, AdventureDefine.BACK_KEY_ENABLE_CHANGE_SEQUENCE_KEY);
    }

    /// <summary>
    /// The notebook may lie open, a window that shows itself on arrival, the way into a stage to which a lesson has led, or the list from
    /// which a side mission was chosen.
    /// </summary>
    bool IsFree() => Hub.Gate.GetNotUserActionType() switch
    {
        NotUserActionType.None => true,
        NotUserActionType.ActivePopup | NotUserActionType.StartPopup => true,
        NotUserActionType.ActivePopup => Hub.UI!.PopupUI is var popups && (popups.IsActiveObject(ePopupUIType.MainMenu)
            || popups.IsActiveObject(ePopupUIType.PuzzleStartWindow)
            || popups.IsActiveObject(ePopupUIType.SubMissionDialog) && !popups.IsActiveObject(ePopupUIType.Result)),
        _ => false
    };

    protected override IEnumerator<Wait> Run()
    {
        yield break;
    }
}
