/*
 * Starts the result window for a row of the result table and lets a script step through its
 * phases. RequestResultPerform prepares the numbers, the gauge's box and the reward list; the
 * phase commands then act on the window, if there is one.
 */
using Tavi.MasterData;

namespace Tavi.Adventure;

/// <summary>Reward performances that a script asks for and leads. They give nothing by themselves.</summary>
public sealed class ResultCommands(LuaEventController bridge)
{
    AdventureManager Hub => bridge.Hub;

    UIScenarioResult? Show => Hub.UI?.PopupUI.Get<UIScenarioResult>();

    [Command]
    public void RequestResultPerform(string resultDataID)
    {
        // The counts are stored before the UI and the row are looked up, so they are brought up to
        // date even when nothing is shown.
        Hub.CalcNowInvestigationGaugeNum(out var now, out var before);
        (Hub.AdvParameter.InvestigationNum, Hub.AdvParameter.BeforeInvestigationNum) = (now, before);
        if (Hub.UI is not { } screen || !Hub.Tables.ScenarioResultDataBase.TryGetData(resultDataID, out var row))
            return;
        // The box and the list below use the same reward group, so both show the same reward.
        screen.InvestigationGauge.BoxDeploy(row.RewardGroupID);
        screen.PopupUI.RequestResultProductionSetNum(
            ePartState.MainPart, true, false, row.ResultType, row.ScenarioID,
            [.. DataBaseManager.Instance.RewardDataBase.GetData(row.RewardGroupID).Select(static reward => (reward.Type, reward.Value))]);
    }

    [Command] public void ForceDoRequestResult() => Hub.UI?.PopupUI.ForceRequestResult();

    [Command] public void SetResultPhase(int nNum) => Show?.DoAutoPerform((UIScenarioResult.eState)nNum);

    /// <summary>
    /// The number is taken as an eState value; without a window any phase counts as done.
    /// </summary>
    [Command] public bool IsResultPhaseDone(int nNum) => Show?.IsDonePhase((UIScenarioResult.eState)nNum) != false;

    [Command] public void StopResultPerform(int nNum) => Show?.StopPerform((UIScenarioResult.eState)nNum);
}
