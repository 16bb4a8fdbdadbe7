using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>The phase between the stages.</summary>
public sealed class AdventureScene : GameScene
{
    public override void OnInitialize()
    {
        base.OnInitialize();
        LoadSceneAsync(SceneName.TaviAdventure);
        CheckPuzzleResult();
    }

    /// <summary>A stage that was won leads on to the next.</summary>
    static void CheckPuzzleResult()
    {
        var player = ParameterManager.Instance;
        var result = player.GameParameter.PuzzleResultParameter;
        if (result.ResultType == ResultType.None)
            return;
        var next = player.GetPuzzleStageNo() + 1;
        if (result is { PuzzleType: PuzzleType.Normal, ResultType: ResultType.Success } && DataBaseManager.Instance.PuzzleStageNumberDataBase.TryGetData(next, out _))
            player.SetPuzzleStageNo(next);
        result.Reset();
    }

    public override bool IsInitialized()
    {
        ActivationLoadedScene();
        return IsDoneLoadScene();
    }

    public override void OnActiveScene()
    {
        base.OnActiveScene();
        ParameterManager.Instance.GameParameter.PlayTimerParameter.SwitchTimer(PlayTimerParameter.Times.Adventure);
    }

    public override void OnEnter()
    {
        if (LoadingGimmick.Instance.Status == LoadingGimmick.LoadIngStatus.LoadingWait)
            LoadingGimmick.Instance.EndLoading();
    }
}
