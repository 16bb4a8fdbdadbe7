using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;
using static Tavi.MasterData.ScenarioResultDataBase;

namespace Tavi.Adventure;

/// <summary>Closes the books of a scene: what it opened, what it brings, and where the player goes on.</summary>
sealed class AdvEndScenarioModeSequence(AdventureManager hub) : AdvSequence(hub)
{
    /// <summary>After this mission the player has seen enough to wait for larger downloads.</summary>
    const string DownloadMission = "SI_S001_F000_E001_C020";

    public override void OnActivate()
    {
        var game = Player.GameParameter;
        game.PlayTimerParameter.SwitchTimer(PlayTimerParameter.Times.Etc);
        LogEventManager.Instance.EpisodeEndLogEvent(
            Hub.Scenes.PlayingScenarioID, Player.GetSparkleNum() - Hub.Scenes.PlayingScenarioIdeas, Player.GetPuzzleStageNo(),
            game.PlayTimerParameter.TotalTime);
        game.EtcParameter.CurrentScenarioClearNum = Player.GetScenarioProgress();
        base.OnActivate();
    }

    protected override IEnumerator<Wait> Run()
    {
        yield return Wait.Frame;
        if (Hub.AdventureScene is null || Hub.UI is null)
            yield break;
        Hub.AdventureScene.OnScenarioEnd();
        Hub.UI.OnScenarioEnd();
        var after = Hub.Scenes.After;
        if (after == AfterScene.Notebook)
            yield return Do(EndReplay());
        else if (Hub.Scenes.PlayingScenarioID.Contains(ScenePlayer.SubScenarioMark, StringComparison.Ordinal))
            EndSideMission(Hub.Scenes.PlayingScenarioID);
        else
            yield return Do(EndMission());

        // A farewell for now plays without having been asked for, and leads back to the place like others.
        Hub.Scenes.EndPlaying(after switch { AfterScene.Here => AfterScene.None, AfterScene.None => AfterScene.Place, _ => after });
        Hub.Gate.SetAllButtonActive(Hub.Scenes.ListRequestScenairoVariable.Count == 0);
        if (after == AfterScene.Notebook)
            Hub.UI.SetScreenFadeAlpha(0, 0, true);
        Hub.SetSequence(
            Hub.Parts.IsChangeScene() ? SequenceType.EndAdv : after == AfterScene.Here ? SequenceType.OnPart : SequenceType.Setting);
    }

    IEnumerator<Wait> EndMission()
    {
        var id = Hub.Scenes.PlayingScenarioID;
        ResultData? result = null;
        Hub.AdvParameter.LatestScenarioID = id;
        if (id.Length > 0)
        {
            var clue = Hub.AdvParameter.GetMainMenuKeyDataList().FindIndex(key => key.AddScenarioID == id);
            if (clue >= 0)
                Player.SetLatestMainMenuKeyDataIndex(clue);
            SetWords(id);
            Hub.AdvParameter.RemoveScenarioInfo(id);
            if (Hub.Tables.ScenarioDatabase.SearchScenarioTable(id, out var mission) == ScenarioDataBase.Result.OK)
            {
                var isFirst = mission!.IsOpen(Player, Hub.Tables.ScenarioFlagDataBase);
                Player.SetScenarioFlag(mission.ScenarioReadFlag, false);
                var isFull = mission.IsAddGauge && RaiseGauge(mission);
                if (isFirst && InTurn(mission) is var place)
                    result = Hub.Tables.ScenarioResultDataBase.GetDataList()
                        .FirstOrDefault(row => row.ScenarioID == place && (isFull || row.ResultType != eResultType.MaxReword));
            }
            SendAway(id);
            if (id == DownloadMission)
                Player.GameParameter.UserParameter.IsEnableDownload = true;
        }
        if (result is not null)
            Book(result.RewardGroupID, result.ResultType == eResultType.MaxReword
                ? FluctuationType.MaxScenarioReward : FluctuationType.HalfScenarioReward, withEpisode: true);
        Hub.Scenes.PayForScene();
        Hub.DoSaveGameParameter();
        Hub.UI!.InvestigationGauge.BoxDeploy(result?.RewardGroupID ?? "");
        if (!Player.GameParameter.ScenarioParameter.IsStopProgress)
        {
            var script = DoNowFinalizeLua();
            while (script.IsLoading || script.Script is { } running && ScriptManager.Instance.IsActiveScript(running))
                yield return Wait.Frame;
        }
        if (result?.ResultType == eResultType.MaxReword)
            yield return Do(ShowFullResult(result));
        else if (result is not null)
            Hub.UI.PopupUI.RequestResultProductionSetNum(
                ePartState.MainPart, false, false, result.ResultType, result.ScenarioID, RewardsOf(result.RewardGroupID));
        Hub.UI.RequestPopUpMessage(ePopUpMessageTriggerType.FromScenario);
    }

    /// <summary>
    /// Missions that stand side by side can be played in any order: a box that comes with the second of them comes with the second that is
    /// played, as the gauge has it.
    /// </summary>
    string InTurn(ScenarioDataBase.ScenarioItem mission)
    {
        var alike = Hub.Tables.ScenarioDatabase.GetScenarioTable()
            .Where(other => (other.SeasonNum, other.Progress) == (mission.SeasonNum, mission.Progress)).ToList();
        return alike[alike.Count(other => !other.IsOpen(Player, Hub.Tables.ScenarioFlagDataBase)) - 1].ID;
    }

    /// <summary>
    /// Puts rewards into the save together with what has earned them. From then on they are the player's: a performance shows them, and
    /// when it does not come to that, the next arrival at the place gives them.
    /// </summary>
    void Book(string rewardGroup, FluctuationType reason, bool withEpisode)
    {
        var (season, casefile, episode) = Hub.Scenes.PlayingScenarioNumber;
        string[] place = [$"{season}", $"{casefile}", .. withEpisode ? [$"{episode}"] : Array.Empty<string>()];
        Player.GameParameter.SetRewardParameterSaveProperty.SetRewardData(
            DataBaseManager.Instance.RewardDataBase, rewardGroup, BoosterGetType.Scenario, reason, place);
        Hub.AdvParameter.IsStopSetReward = true;
    }

    static (eScenarioRewardType, int)[] RewardsOf(string rewardGroup) =>
        [.. DataBaseManager.Instance.RewardDataBase.GetData(rewardGroup).Select(static reward => (reward.Type, reward.Value))];

    /// <summary>The episode's chest is opened before anything else happens.</summary>
    IEnumerator<Wait> ShowFullResult(ResultData result)
    {
        var (screen, fade) = (Hub.UI!, Player.VariableDataBase.GetSeconds("VARIABLE_MAX_RESULT_SCREEN_FADE_TIME"));
        screen.ChangePart(ePartState.MainPart);
        screen.SetScreenFadeAlpha(0, fade, false);
        while (!Hub.Taps.CheckScreenFadeDone())
            yield return Wait.Frame;
        screen.PopupUI.SetResultProduction(true, false, result.ResultType, result.ScenarioID, RewardsOf(result.RewardGroupID));
        while (!screen.PopupUI.IsActionDone())
            yield return Wait.Frame;
        screen.RequestParameterUIActive(false, true, false);
        screen.RequestMainPartUIActive(false);
        screen.SetScreenFadeAlpha(1, fade, false);
        while (!Hub.Taps.CheckScreenFadeDone())
            yield return Wait.Frame;
    }

    /// <summary>Back to the list of its casefile. A first reading fills the gauge there.</summary>
    void EndSideMission(string id)
    {
        if (Hub.AdvParameter.GetSubScenarioInfo(id)?.ScenarioData is not { } side
            || Hub.Tables.ScenarioDatabase.SearchScenarioTable(side.AddScenarioID, out var main) != ScenarioDataBase.Result.OK)
            return;
        var (season, casefile) = (main!.SeasonNum, main.CasefileNum);
        var before = ReadPercent();
        Player.SetScenarioFlag(side.ReadFlagID, true);
        var now = ReadPercent();
        // Where there are few of them, one can reach two boxes at once.
        var results = Hub.Tables.ScenarioResultDataBase.GetSubDataList().Where(row =>
            (row.SeasonNum, row.FileNum) == (season, casefile) && before < row.Percent && row.Percent <= now).ToList();
        foreach (var result in results)
            Book(result.RewardGroupID, FluctuationType.SubScenarioReward, withEpisode: false);
        Hub.DoSaveGameParameter();
        if (results.Count == 0)
        {
            Hub.Parts.SetOnDesignatedPartFunc(() => UISubMission.Open(season, casefile, before, now), ePartState.MainPart, isOneShot: true);
            return;
        }
        Hub.AdvParameter.EntrySubResultKey = results[^1].ID;
        Hub.AdvParameter.EntrySubGaugeAction = () => UISubMission.Open(season, casefile, before, now);
        Hub.UI!.PopupUI.RequestResultProductionSetNum(
            ePartState.MainPart, false, true, results[^1].ResultType, "",
            [.. results.SelectMany(static row => RewardsOf(row.RewardGroupID))]);

        int ReadPercent() => Hub.Tables.SubScenarioDataBase.GetReadIntPercent(season, casefile, Hub.Tables.ScenarioFlagDataBase);
    }

    ScriptVariable DoNowFinalizeLua()
    {
        var (season, file, episode) = AdventureParameter.Place;
        return Hub.Scenes.DoScript(LuaType.Finalize, $"Finalize_S{season:D3}_F{file:D3}_E{episode:D3}");
    }

    /// <summary>What people say of it when the player is back at the place.</summary>
    void SetWords(string id)
    {
        if (Hub.UI?.MainPartUI?.PopUpWindow is not { } words)
            return;
        words.AllRemoveMessageToType(ePopUpMessageTriggerType.FromScenario);
        // What nobody had time to say of the stage before is old by now.
        words.AllRemoveMessageToType(ePopUpMessageTriggerType.FromPuzzle);
        foreach (var row in Hub.Tables.PopUpMessageDataBase.GetFromScenarioDataArray())
            if (row.MissionID == id)
                words.AddMessage(new(
                    ePopUpMessageTriggerType.FromScenario, Hub.Tables.GetFaceIcon(row.CharaID, row.FaceIconNum), row.TextID, row.CharaID));
    }

    bool RaiseGauge(ScenarioDataBase.ScenarioItem mission)
    {
        Hub.CalcNowInvestigationGaugeNum(out var now, out var before);
        if (now > 99)
        {
            // The reward performance shows the gauge itself.
            (Hub.AdvParameter.InvestigationNum, Hub.AdvParameter.BeforeInvestigationNum) = (100, before);
            Hub.ResetRequestInvestigationGauge();
            return true;
        }
        Hub.RequestInvestigationGauge(now, before);
        if (now > 0)
            Hub.UI!.SetRequestInvestigationGaugeData(AdventureTexturePathGetter.GetPath(mission.IconID), mission.TitleID);
        return false;
    }

    /// <summary>Who offered the mission stays for a word, or goes.</summary>
    void SendAway(string id)
    {
        if (Hub.AdvParameter.CopyMainPartObjectInfoList().Find(info => info.ScenarioInfoID == id) is not { } thing)
            return;
        Hub.AdvParameter.RemoveMainPartObjectInfo(thing.InfoID);
        if (thing.OtherID.Length > 0)
            Hub.AdvParameter.AddMainPartObjectInfo(thing with { ScenarioInfoID = "" });
    }

    /// <summary>Back to the notebook, where the scene was chosen. It lies there already when the curtain opens.</summary>
    IEnumerator<Wait> EndReplay()
    {
        yield return Do(LoadingGimmick.Instance.Cover());
        Hub.UI!.PopupUI.Open(ePopupUIType.MainMenu);
    }
}
