/*
 * Plays the opening of a challenge box as one of the hub's start popups. DoPopup starts the
 * routine Show, which counts the menu up, lets the box perform, saves the rewards and may open one
 * more popup. IsPatient and IsPopupEnd read that routine's state. A menu or box that comes back
 * null is passed over, so the rewards are still handed over.
 */
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>
/// The challenge has opened a box: on arrival the player sees the last blossom come in, and what the box holds. All of it stands in the
/// save already.
/// </summary>
sealed class ChallengePrize(TempCounterStopRewardPerformData prize) : IAdventureStartPopup
{
    Routine? show;

    static AdventureManager Hub => AdventureManager.Instance;

    static UIAdventurePopup Popups => Hub.UI!.PopupUI;

    public bool IsPopup() => true;

    public bool IsPatient => show is { IsRunning: true };

    public void DoPopup() => show = Hub.StartRoutine(Show());

    /// <summary>
    /// The routine alone is not enough: the popup that it opens last has to be gone as well.
    /// </summary>
    public bool IsPopupEnd() => show is not { IsRunning: true } && !Popups.IsActiveObjects();

    public AdventureStartPopupPriority GetPriority() => AdventureStartPopupPriority.PuzzleCounterStop;

    IEnumerator<Wait> Show()
    {
        if (Popups.Open<UIPuzzleCounterStopMenu>(ePopupUIType.PuzzleCounterStopMenu) is { } menu)
        {
            Hub.Gate.SetAllButtonActive(false);
            yield return Wait.For(menu.StartRoutine(menu.CountUp(prize.PuzzleCounterStopData, prize.NowStageNum)));
            menu.SetActive(false, true);
            // A menu destroyed meanwhile becomes null, and null is not true, so the loop ends in
            // that case too.
            while (menu.OrNull()?.Object.IsActiveInScene == true)
                yield return Wait.Frame;
            Hub.Gate.SetAllButtonActive(true);
        }

        var box = World.Current.Make<PuzzleCounterStopPresentPerform>(Popups.Transform);
        box?.SetResultParameter(prize.RewardData.RewardList.Select(static reward => (reward.Type, reward.Value)));
        box?.DoPerform(isAllButtonActiveAfterDone: true);
        while (box.OrNull()?.IsPerformDone() == false)
            yield return Wait.Frame;
        box.OrNull()?.Object.Destroy();

        // Whatever did not fly is handed over with the end.
        var player = ParameterManager.Instance;
        player.GameParameter.SetRewardParameterSaveProperty.SaveParameter(player, DataBaseManager.Instance.RewardDataBase);
        Hub.AdvParameter.IsStopSetReward = false;
        Hub.DoSaveGameParameter();
        Hub.UI?.SetParameterUINumUpdate(UIAdventure.eParameterUIType.Coin, false);
        // With 12 of 30 collected the menu opens again; at 30 of 30 the introduction announces the
        // next round.
        if (Hub.IsCanPuzzleCounterStop)
            Popups.Open(prize.NowStageNum < prize.PuzzleCounterStopData.LastCollectedNum
                ? ePopupUIType.PuzzleCounterStopMenu : ePopupUIType.IntroductionPuzzleCounterStop);
    }
}
