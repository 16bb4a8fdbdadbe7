/*
 * Books the result of the last puzzle once when the scene initializes, then ties the adventure to
 * the framework's callbacks. The result is read from the shared ParameterManager, moves the
 * endless or the normal stage number, and is cleared. Later callbacks switch the play timer, start
 * CloudRoutine, and handle the back key, the loading curtain and the music.
 */
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>The phase between the stages.</summary>
public sealed class AdventureScene() : GameScene(SceneName.TaviAdventure)
{
    const float MusicVolume = 0.5f;

    public override void OnInitialize()
    {
        base.OnInitialize();
        CheckPuzzleResult();
    }

    /// <summary>A stage that was won leads on to the next.</summary>
    static void CheckPuzzleResult()
    {
        var player = ParameterManager.Instance;
        var (result, endless, limits) =
            (player.GameParameter.PuzzleResultParameter, player.GameParameter.PuzzleCounterStopParameter,
                player.TempParameter.LimitContentsValueData);
        if (result.ResultType == ResultType.None)
            return;
        if (result is { PuzzleType: PuzzleType.CounterStop, ResultType: ResultType.Success })
        {
            endless.SelectedStageData = null;
            endless.IncrementStageNum();
            // With a StageNum of 30, winning stage 30 gives 31 and so starts again at 1; without a
            // row for the challenge the number keeps rising.
            if (DataBaseManager.Instance.PuzzleCounterStopData.TryGetData(endless.CounterStopDataID, out var challenge)
                && challenge.StageNum < endless.GetStageNum)
                endless.SetStageNum(1);
        }
        else if (result is { PuzzleType: PuzzleType.Normal, ResultType: ResultType.Success })
        {
            // Refreshed before the comparison below, by the server time that CloudRoutine last
            // stored. With a limit of 200, a win takes 199 to 200, but 200 stays.
            limits.UpdateLimitValues(DataBaseManager.Instance.LimitContentsTimeSettingDataBase, player.LocalParameter.LatestServerUTCTime);
            if (player.GetPuzzleStageNo() < limits.LimitPuzzleStageNum)
                player.SetPuzzleStageNo(player.GetPuzzleStageNo() + 1);
        }
        // Losses are cleared too; a win left here would count again at the next initialization.
        result.Reset();
    }

    public override void OnActiveScene()
    {
        base.OnActiveScene();
        ParameterManager.Instance.GameParameter.PlayTimerParameter.SwitchTimer(PlayTimerParameter.Times.Etc);
    }

    protected override void OnBegin() => RoutineManager.Instance.StartIE(CloudRoutine.Run());

    public override void OnDeactiveScene()
    {
        BackKeyManager.Instance.RemoveGameEndListener();
        base.OnDeactiveScene();
    }

    public override void OnEnter()
    {
        BackKeyManager.Instance.AddGameEndListener();
        // AdventureManager.ChangeScene switches scenes only in this status, so its curtain is
        // lifted here.
        if (LoadingGimmick.Instance.Status == LoadingGimmick.LoadIngStatus.LoadingWait)
            LoadingGimmick.Instance.EndLoading();
        if (new ScenarioProgressDataBase().TryGetData(ParameterManager.Instance.GetScenarioProgress(), out var step))
            BGMManager.Instance.Play(step.BgmID, MusicVolume);
    }
}
