using System.Numerics;
using Tavi.Presentation;
using Tavi.Puzzle;

namespace Tavi.Adventure;

/// <summary>
/// Lessons lead through these windows: the missions, the page that tells how the game goes, and the boosters before a stage.
/// </summary>
public sealed class WindowCommands(LuaEventController bridge)
{
    UIAdventurePopup? Popups => bridge.Hub.UI?.PopupUI;

    // ---- missions

    UIMissionDialog? Missions => Popups?.Get<UIMissionDialog>();

    [Command] public bool IsDoMissionDialogTapAction() => Missions?.Center?.IsDoTapActionRoutine == true;

    [Command] public bool IsMissionDialogPanelCreateDone() => Missions?.IsCreatePanalDone == true;

    /// <summary>Scripts still call it; the dialog opens and closes by the registry alone.</summary>
    [Command] public void SetMissionDialogActive(bool bIsActive) { }

    [Command]
    public bool TrySetMissionDialogPanelButtonActive(string stScenarioID, bool bIsActive)
    {
        var card = Missions?.Find(stScenarioID);
        card?.ForceNotTap = !bIsActive;
        return card is not null;
    }

    [Command("GetMissionDialogPanelButtonWorldPosToTable")]
    public Vector3 GetMissionDialogPanelButtonWorldPos(string stScenarioID) => Missions?.Find(stScenarioID)?.ButtonWorldPos ?? default;

    // ---- how the game goes

    UIGameCycleController? GameCycle => Popups?.Get<UIGameCycleController>();

    [Command] public void LoadGameCycleUI() => Popups?.LoadPopupUI(ePopupUIType.GameCycle);

    [Command] public bool IsLoadedGameCycleUI() => GameCycle is not null;

    [Command]
    public void SetGameCycleUIActive(bool bIsActive) => Popups?.SetPopupUIActive(bIsActive, bIsActive, ePopupUIType.GameCycle, true);

    [Command] public void SetGameCycleUINotSkip(bool bIsNotSkip) => GameCycle?.IsNotSkip = bIsNotSkip;

    [Command] public bool IsClickButtonGameCycleUI() => GameCycle?.IsDoClose == true;

    // ---- the booster that the next stage brings

    UIPuzzleStart? Stage => bridge.Hub.UIPuzzleStart.OrNull();

    [Command] public void DoBoosterUnLockPuzzleStartUI() => Stage?.DoBoostItemUnLock();

    [Command] public void DoBoosterUnLockAnimPuzzleStartUI() => Stage?.DoBoostItemUnLockAnim();

    [Command] public bool IsBoosterUnLockPuzzleStartUIDone() => Stage?.IsBoostItemUnlockDone() != false;

    [Command] public bool IsBoostItemPuzzleStartUISelected() => Stage?.IsBoostItemSelected() != false;
}
