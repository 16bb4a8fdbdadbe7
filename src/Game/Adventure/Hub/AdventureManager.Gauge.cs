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
        var (season, file, episode, now) = (
            AdventureParameter.GetScenarioSeasonAffectedByStopProgress(), AdventureParameter.GetScenarioFileAffectedByStopProgress(),
            AdventureParameter.GetScenarioEpisodeAffectedByStopProgress(), AdventureParameter.GetScenarioProgressAffectedByStopProgress());
        var (count, done) = (0, 0);
        foreach (var mission in ScenarioDatabase.GetScenarioTable())
        {
            if (!mission.IsAddGauge || (mission.SeasonNum, mission.CasefileNum, mission.EpisodeNum) != (season, file, episode))
                continue;
            count++;
            if (mission.IsReaded(Player, ScenarioFlagDataBase, ScenarioProgressDataBase, now))
                done++;
        }
        if (count > 0)
            (nowValue, beforeValue) = (100 * done / count, 100 * Math.Max(0, done - 1) / count);
    }

    public void RequestInvestigationGauge(int now, int before) =>
        (IsRequestInvestigationGauge, RequestInvestigationGaugeNum, RequestInvestigationBeforeGaugeNum) = (now > 0, now, before);

    public void ResetRequestInvestigationGauge() => RequestInvestigationGauge(0, 0);

    /// <summary>Whatever else wants to be seen on arrival takes the gauge's place.</summary>
    void ServeGauge()
    {
        if (!IsRequestInvestigationGauge || GetPartState() != ePartState.MainPart || !CheckScreenFadeDone()
            || ScriptManager.Instance.IsActiveScript() || !LoadingGimmick.Instance.IsSmallLoadingDone)
            return;
        if (!startPopups.HasMoreThanWords && UI?.PopupUI?.IsActiveObjects() == false)
        {
            (AdvParameter.InvestigationNum, AdvParameter.BeforeInvestigationNum) =
                (RequestInvestigationGaugeNum, RequestInvestigationBeforeGaugeNum);
            if (RequestInvestigationGaugeNum <= 99)
                UI.DoInvestigationGaugePerform(false);
        }
        ResetRequestInvestigationGauge();
    }
}
