using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>
/// Keeps in step with the servers, finds out whether the story can go on, and lets the setting scripts tell what there is at this point.
/// </summary>
sealed class AdvSettingSequence(AdventureManager hub) : AdvSequence(hub)
{
    public const string ReadFlag = "ADV_STOP_SCENARIO_FLAG", DownloadFlag = "ADV_STOP_PROGRESS_MOVE_DOWNLOAD_SCENE_FLAG";

    const string GlobalSetting = "Adventure/LuaScript/Setting/GlobalSetting";

    public override void OnActivate()
    {
        Hub.AdvParameter.RequestPart = ePartState.MainPart;
        base.OnActivate();
    }

    protected override IEnumerator<Wait> Run() => Run(isRepeated: false);

    IEnumerator<Wait> Run(bool isRepeated)
    {
        // Whoever comes from a scene does not wait for all this in the dark.
        if (Hub.Scenes.After == AfterScene.Place && Hub.Scenes.ListRequestScenairoVariable.All(static request => request.IsTutorial))
            Begin(LoadingGimmick.Instance.Cover());
        LoadingGimmick.Instance.StartSmallConnecting(nameof(AdvSettingSequence));
        Hub.ServerPatience.Renew();
        var time = Begin(AskTime());
        yield return Do(Hub.ServerPatience.For(SDKManager.Instance.Variables.Fetch()));
        yield return Wait.For(time);
        Player.GameParameter.HeartParameter.FollowTuning();

        var isStopped = IsStopped();
        Player.GameParameter.ScenarioParameter.IsStopProgress = isStopped;
        Player.SetDownloadScenarioProgress(AdventureParameter.GetScenarioProgressAffectedByStopProgress());
        Hub.AdvParameter.IsCanNextCasefileMove = false;
        yield return Do(Save());
        var isOutdated = new Answer<bool>();
        if (!isRepeated)
            yield return Do(SyncSave(isOutdated));
        LoadingGimmick.Instance.EndSmallPerform(nameof(AdvSettingSequence));

        if (isOutdated.Value)
        {
            ScriptManager.Instance.RemoveAllScript();
            Hub.Parts.BackToTitle();
            yield break;
        }
        // What waits at the place after a scene comes first: the next arrival from elsewhere compares.
        if (SDKManager.OutsideWorld is not null && Hub.Scenes.After == AfterScene.None && Player.LocalParameter.CheckResourceUpdate())
        {
            ScriptManager.Instance.RemoveAllScript();
            Visit.BootDownloadFromSceneType = GameSceneType.TITLE;
            Hub.Parts.Leave(GameSceneType.DOWNLOAD);
            yield break;
        }
        if (isStopped)
        {
            Hub.ResetRequestInvestigationGauge();
            Hub.SetSequence(SequenceType.StopProgress);
            yield break;
        }
        Player.SetScenarioFlag(ReadFlag, true);
        Player.SetScenarioFlag(DownloadFlag, true);
        if (Hub.AdvParameter.RequestPart == ePartState.MainPart)
        {
            var news = SearchInformationData(Hub);
            var again = new Answer<bool>();
            yield return Do(RunScripts(isFresh: !isRepeated && (Visit.BootAdvFromPuzzle || Visit.BootAdvFromTitle), again));
            if (again.Value)
            {
                Hub.DoSaveGameParameter();
                Restart(Run(isRepeated: true));
                yield break;
            }
            yield return Do(ScenarioAfterLoading(Hub));
            yield return Do(Hub.ServerPatience.For(news));
        }
        Hub.SetSequence(SequenceType.SetPart);
    }

    /// <summary>Until the server has told its time, the last one that it told counts.</summary>
    IEnumerator<Wait> AskTime()
    {
        var (device, server) = (Player.LocalParameter, WebAccessor.Instance.Account);
        var utc = new Answer<DateTime?>(take => server.GetServerUniversalTime((isKnown, time) => take(isKnown ? time : null)));
        var zone = new Answer<DateTime?>(take => server.GetServerZoneTime((isKnown, time) => take(isKnown ? time : null)));
        yield return Do(Hub.ServerPatience.For(utc));
        yield return Do(Hub.ServerPatience.For(zone));
        if (utc.Value is { } now)
            TimeManager.Instance.SetServerUTCTime(device.LatestServerUTCTime = now);
        device.LatestServerZoneTime = zone.Value ?? device.LatestServerZoneTime;
        if (utc.Value is not null || zone.Value is not null)
            device.SaveInPlay();
    }

    /// <summary>What comes next is not out yet, or not downloaded.</summary>
    bool IsStopped()
    {
        var (limits, now) = (Visit.LimitContentsValueData, Player.GetScenarioProgress());
        limits.UpdateLimitValues(DataBaseManager.Instance.LimitContentsTimeSettingDataBase, Player.LocalParameter.LatestServerUTCTime);
        return !Hub.Tables.ScenarioProgressDataBase.TryGetData(limits.LimitProgress, out var end) || now >= end.Value
            || Player.LocalParameter.SecurityLastestProgress < now;
    }

    /// <summary>
    /// Sends what the cloud does not have yet. True when the cloud has something newer. Without a connection the progress is safe on the
    /// disk, and the next visit tries again.
    /// </summary>
    IEnumerator<Wait> SyncSave(Answer<bool> isOutdated)
    {
        if (!SDKManager.Instance.Variables.IsOffline && Player.GameParameter.UserParameter.UserID.Length > 0)
        {
            var upload = new Answer<SyncSaveDataManager.Result>(SyncSaveDataManager.Instance.UploadSaveData);
            yield return Do(Hub.ServerPatience.For(upload));
            var result = upload.IsDone ? upload.Value : SyncSaveDataManager.Result.Timeout;
            if (result == SyncSaveDataManager.Result.NotSyncd)
            {
                yield return Wait.For(Question.Tell(static close => MessageDialogCreator.SyncSaveData(close, nameof(AdvSettingSequence))));
                isOutdated.Take(true);
                yield break;
            }
            if (result != SyncSaveDataManager.Result.Success)
                Log.Warning($"The save has not reached the cloud: {result}. The next visit tries again.");
        }
        isOutdated.Take(false);
    }

    /// <summary>What cannot be written is told, and can be tried again.</summary>
    IEnumerator<Wait> Save()
    {
        Hub.DoSaveGameParameter();
        while (!WriteQueue.Instance.Written.IsCompleted)
            yield return Wait.Frame;
        while (SaveDataManager.Instance.HasFailed)
        {
            var again = Question.Ask(MessageDialogCreator.StorageError);
            yield return Wait.For(again);
            if (!again.Value)
                break;
            SaveDataManager.Instance.Save();
        }
    }

    /// <summary>Fetches the news. There are none when the server does not tell them: their window then tries again.</summary>
    public static Answer<bool> SearchInformationData(AdventureManager hub) => new(take =>
        WebAccessor.Instance.Information.GetList((isKnown, news) =>
        {
            hub.AdvParameter.InfomationDataList = news;
            take(isKnown);
        }));

    /// <summary>
    /// The scripts fill the story's state in five steps, in turn the one for the whole story and the one of the episode. True when the
    /// episode's script asks for another round, since it has changed something that they all build on.
    /// </summary>
    IEnumerator<Wait> RunScripts(bool isFresh, Answer<bool> again)
    {
        Hub.AdvParameter.Reset();
        var (season, file, episode) = AdventureParameter.Place;
        ScriptVariable[] scripts =
        [
            Hub.Scenes.DoScript(LuaType.Setting, GlobalSetting),
            Hub.Scenes.DoScript(LuaType.Setting, $"Setting_S{season:D3}_F{file:D3}_E{episode:D3}")
        ];
        while (Array.Exists(scripts, static script => script.IsLoading))
            yield return Wait.Frame;
        var (global, own) = (scripts[0].Script, scripts[1].Script);
        own?.SetValue("FROM_PUZZLE", Visit.BootAdvFromPuzzle);
        if (isFresh)
            global?.Call("AdvAwake");
        for (var step = 1; step <= 5; step++)
        {
            var script = step % 2 == 1 ? global : own;
            if (script?.StartThread($"Setting_{step}") is not { } thread)
                continue;
            for (thread.Resume(); thread.State != ScriptThreadState.Dead; thread.Resume())
                yield return Wait.Frame;
        }
        again.Take(own?.GetBoolValue("RELOAD_SETTING") == true);
        foreach (var script in scripts)
            if (script.Script is { } ended)
                ScriptManager.Instance.RemoveScript(ended);
    }

    /// <summary>Back from a scene: the next one follows at once, or a curtain falls while the place is set up.</summary>
    public static IEnumerator<Wait> ScenarioAfterLoading(AdventureManager hub)
    {
        var scenes = hub.Scenes;
        if (scenes.After is AfterScene.None or AfterScene.Notebook)
            yield break;
        if (scenes.ListRequestScenairoVariable.Count > 0)
            hub.ResetRequestInvestigationGauge();
        if (scenes.After == AfterScene.NextScene || scenes.ListRequestScenairoVariable.Any(static request => !request.IsTutorial))
        {
            if (scenes.After != AfterScene.NextScene)
                hub.AdvParameter.RequestPart = ePartState.ScenarioPart;
            scenes.After = AfterScene.None;
            yield break;
        }
        yield return Wait.For(hub.StartRoutine(LoadingGimmick.Instance.Cover()));
    }
}
