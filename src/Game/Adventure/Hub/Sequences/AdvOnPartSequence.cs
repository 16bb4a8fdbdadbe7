using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>The player looks around and acts. Scenes that were asked for begin here.</summary>
sealed class AdvOnPartSequence(AdventureManager hub) : AdvSequence(hub)
{
    bool isBackKeyDue;

    public override void OnActivate() => isBackKeyDue = true;

    public override void OnFrame()
    {
        Hub.Scenes.StartRequestLua();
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
