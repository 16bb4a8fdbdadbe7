using Tavi.Framework;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>The phase between the stages.</summary>
public sealed class AdventureScene : GameScene
{
    public override void OnInitialize()
    {
        base.OnInitialize();
        LoadSceneAsync(SceneName.TaviAdventure);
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
