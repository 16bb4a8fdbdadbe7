using Tavi.MasterData;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>The challenge has opened a box: on arrival the player sees what it holds. All of it stands in the save already.</summary>
sealed class ChallengePrize(IEnumerable<(eScenarioRewardType, int)> rewards) : IAdventureStartPopup
{
    PuzzleCounterStopPresentPerform? perform;

    static AdventureManager Hub => AdventureManager.Instance;

    public bool IsPopup() => true;

    public void DoPopup()
    {
        perform = World.Current.Make<PuzzleCounterStopPresentPerform>(Hub.UI!.PopupUI.Transform);
        perform?.SetResultParameter(rewards);
        perform?.DoPerform(isAllButtonActiveAfterDone: true);
    }

    /// <summary>Whatever did not fly is handed over with the end.</summary>
    public bool IsPopupEnd()
    {
        if (perform.OrNull()?.IsPerformDone() == false)
            return false;
        perform.OrNull()?.Object.Destroy();
        var player = ParameterManager.Instance;
        player.GameParameter.SetRewardParameterSaveProperty.SaveParameter(player, DataBaseManager.Instance.RewardDataBase);
        Hub.AdvParameter.IsStopSetReward = false;
        Hub.DoSaveGameParameter();
        Hub.UI?.SetParameterUINumUpdate(UIAdventure.eParameterUIType.Coin, false);
        return true;
    }

    public AdventureStartPopupPriority GetPriority() => AdventureStartPopupPriority.PuzzleCounterStop;
}
