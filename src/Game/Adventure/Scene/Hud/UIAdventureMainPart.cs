using Tavi.Framework;

namespace Tavi.Adventure;

/// <summary>The buttons around the place, and the small window in which people speak who are not there.</summary>
public sealed class UIAdventureMainPart : Component
{
    const float HighlightPause = 20, HighlightDelay = 1;

    [Part("MainMenu_Button")] readonly UIMainMenuOpenController menu = null!;
    [Part("Mission_Button")] readonly UIMissionOpenController mission = null!;

    BaseNormalUIAdventure[] elements = [];
    ePopUpMessageTriggerType pending = ePopUpMessageTriggerType.Max;
    float highlightTimer = HighlightPause;
    bool isStageNext;

    [Part] public PopUpWindow PopUpWindow { get; } = null!;

    /// <summary>The way into the next stage.</summary>
    [Part("PuzzleMove_Button")] public UIPuzzleMoveController PuzzleButton { get; } = null!;

    static AdventureManager Hub => AdventureManager.Instance;

    protected override void OnCreate() => elements = [.. Object.GetAllInChildren<BaseNormalUIAdventure>(withInactive: true)];

    /// <summary>Opens or closes them all, whoever is not so already. False while one still moves: ask again.</summary>
    public bool SetUIActive(bool bIsActive)
    {
        var (from, to) = bIsActive ? ("InvisibleWaitting", "Wait") : ("Wait", "InvisibleWaitting");
        if (!Object.IsActiveInScene
            || Array.Exists(elements, element => !element.IsActiveAnimState(from) && !element.IsActiveAnimState(to)))
            return false;
        foreach (var element in elements)
        {
            if (bIsActive)
                element.CheckParameter();
            if (!element.IsActiveAnimState(to))
                element.SetAnimationTrigger(bIsActive ? "Open" : "Close");
            element.SetEnableButton(bIsActive && Hub.Gate.NowAllButtonActive);
        }
        if (!bIsActive)
            PopUpWindow.ResetEntrySpeak();
        return true;
    }

    public void SetUIEnable(bool bIsEnable)
    {
        foreach (var element in elements)
            element.SetEnableButton(bIsEnable);
    }

    public void CheckAllUIParameter()
    {
        foreach (var element in elements)
            element.CheckParameter();
    }

    /// <summary>Somebody is to say something of what has just happened. The last wish counts.</summary>
    public void RequestPopUpMessage(ePopUpMessageTriggerType requestType) => pending = requestType;

    public void OnScenarioEnd() => PopUpWindow.IsForceStopPopupMessage = false;

    /// <summary>Whoever is in the place says it themselves, anybody else in the small window.</summary>
    public void PlayPopUpMessageCheckCharaID(string stTextID, string stCharaID, string stIconID, string stUniqueID)
    {
        if (Hub.AdventureScene?.MainPartInfoHolderManager?.TryPlayMessageBalloonToHaveCharaID(stCharaID, stTextID, stUniqueID) != true)
            PopUpWindow.PlayMessage(new(ePopUpMessageTriggerType.Max, stIconID, stTextID, stCharaID), stUniqueID);
    }

    protected override void OnFrame()
    {
        if (!Hub.Gate.CanUserAction())
        {
            (highlightTimer, isStageNext) = (HighlightPause, false);
            return;
        }
        if (pending != ePopUpMessageTriggerType.Max)
        {
            PopUpWindow.RequestChangeMessage(pending);
            pending = ePopUpMessageTriggerType.Max;
        }
        if ((highlightTimer -= Global.DeltaTime) > 0)
            return;
        BaseNormalUIAdventure next = !isStageNext ? menu : UIMissionOpenController.IsReady ? mission : PuzzleButton;
        next.SetAnimationTrigger("Highlighting");
        highlightTimer = isStageNext ? HighlightPause : HighlightDelay;
        isStageNext = !isStageNext;
    }
}
