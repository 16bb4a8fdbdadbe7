using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>How far the investigation has come, in percent of the episode's missions.</summary>
public sealed partial class AdventureManager
{
    /// <summary>The gauge is to rise, as soon as nothing is in its way.</summary>
    public bool IsRequestInvestigationGauge { get; private set; }

    public int RequestInvestigationGaugeNum { get; private set; }

    public int RequestInvestigationBeforeGaugeNum { get; private set; }

    /// <param name="nowValue">-1 for an episode whose missions do not count.</param>
    /// <param name="beforeValue">What it was one mission earlier.</param>
    public void CalcNowInvestigationGaugeNum(out int nowValue, out int beforeValue)
    {
        (nowValue, beforeValue) = (-1, 0);
        var now = AdventureParameter.GetScenarioProgressAffectedByStopProgress();
        var missions = GetGaugeMissions();
        var done = missions.Count(mission => mission.IsReaded(Player, Tables.ScenarioFlagDataBase, Tables.ScenarioProgressDataBase, now));
        if (missions.Count > 0)
            (nowValue, beforeValue) = (100 * done / missions.Count, 100 * Math.Max(0, done - 1) / missions.Count);
    }

    /// <summary>The missions that the episode's gauge counts, in their order.</summary>
    public List<ScenarioDataBase.ScenarioItem> GetGaugeMissions()
    {
        var episode = AdventureParameter.Place;
        return [.. Tables.ScenarioDatabase.GetScenarioTable()
            .Where(mission => mission.IsAddGauge && (mission.SeasonNum, mission.CasefileNum, mission.EpisodeNum) == episode)
            .OrderBy(static mission => mission.OrderNum)];
    }

    public void RequestInvestigationGauge(int now, int before) =>
        (IsRequestInvestigationGauge, RequestInvestigationGaugeNum, RequestInvestigationBeforeGaugeNum) = (now > 0, now, before);

    public void ResetRequestInvestigationGauge() => RequestInvestigationGauge(0, 0);

    /// <summary>News take the gauge's place; the next step waits until it has risen.</summary>
    void ServeGauge()
    {
        if (!IsRequestInvestigationGauge || Parts.GetPartState() != ePartState.MainPart || !Taps.CheckScreenFadeDone()
            || ScriptManager.Instance.IsActiveScript() || !LoadingGimmick.Instance.IsSmallLoadingDone)
            return;
        if (!Gate.HasNews && UI?.PopupUI?.IsActiveObjects() == false)
        {
            (AdvParameter.InvestigationNum, AdvParameter.BeforeInvestigationNum) =
                (RequestInvestigationGaugeNum, RequestInvestigationBeforeGaugeNum);
            if (RequestInvestigationGaugeNum <= 99)
                UI.DoInvestigationGaugePerform(false);
        }
        ResetRequestInvestigationGauge();
    }
}
