using Tavi.Framework;

namespace Tavi.Title;

/// <summary>The title: what the player sees first, and where the way into the game begins.</summary>
public sealed class TitleScene : GameScene
{
    TitleManager? manager;

    public override void OnInitialize()
    {
        base.OnInitialize();
        LoadSceneAsync(SceneName.TaviTitle);
    }

    public override bool IsInitialized()
    {
        ActivationLoadedScene();
        return IsDoneLoadScene();
    }

    public override void OnActiveScene()
    {
        base.OnActiveScene();
        manager = TitleManager.CreateInstance();
    }

    protected override void OnBegin() => manager?.Initialize();

    public override void OnDeactiveScene() => manager?.DestroySelf();
}
