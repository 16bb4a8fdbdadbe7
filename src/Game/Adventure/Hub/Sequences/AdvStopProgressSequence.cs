using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// Stands in for the setting while the story cannot go on: once it fetches what has come out meanwhile, once it plays the scene that says
/// good-bye for now, and after that the player stays at the last place.
/// </summary>
sealed class AdvStopProgressSequence(AdventureManager hub) : AdvSequence(hub)
{
    const string SettingScript = "StopProgressSetting", Scene = "Scenario_Stop_0001";

    protected override IEnumerator<Wait> Run()
    {
        yield return Do(LoadingGimmick.Instance.Cover());
        ScriptManager.Instance.RemoveAllScript();
        Hub.AdvParameter.Reset();
        var hasMore = Hub.Tables.ScenarioProgressDataBase.TryGetData(Visit.LimitContentsValueData.LimitProgress, out var end)
            && Player.GetScenarioProgress() < end.Value;
        Hub.AdvParameter.IsCanNextCasefileMove = hasMore;
        if (Player.GetScenarioFlag(AdvSettingSequence.DownloadFlag))
        {
            Player.SetScenarioFlag(AdvSettingSequence.DownloadFlag, false);
            if (hasMore)
            {
                Player.SetDownloadScenarioProgress(Player.GetScenarioProgress());
                Player.GameParameter.ScenarioParameter.IsStopProgress = false;
                Visit.BootDownloadFromSceneType = GameSceneType.ADVENTURE;
                Hub.Parts.Leave(GameSceneType.DOWNLOAD);
                yield break;
            }
        }
        var news = AdvSettingSequence.SearchInformationData(Hub);
        var setting = Hub.Scenes.DoScript(LuaType.Scenario, SettingScript);
        while (setting.IsLoading || ScriptManager.Instance.IsActiveScript())
            yield return Wait.Frame;
        yield return Do(Hub.ServerPatience.For(news));

        var isSceneDue = Player.GetScenarioFlag(AdvSettingSequence.ReadFlag) && !hasMore;
        Player.SetScenarioFlag(AdvSettingSequence.ReadFlag, false);
        Hub.DoSaveGameParameter();
        if (isSceneDue && Hub.Scenes.PlayScene(Scene) is var scene)
        {
            while (scene.IsLoading)
                yield return Wait.Frame;
            isSceneDue = scene.Script is not null;
        }
        if (!isSceneDue)
            yield return Do(AdvSettingSequence.ScenarioAfterLoading(Hub));
        Hub.AdvParameter.RequestPart = isSceneDue ? ePartState.ScenarioPart : ePartState.MainPart;
        // Whoever came through the curtain above also leaves through it.
        Hub.Scenes.After = AfterScene.Place;
        Hub.SetSequence(SequenceType.SetPart);
    }
}
