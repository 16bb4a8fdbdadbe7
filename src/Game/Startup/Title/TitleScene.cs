using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Title;

/// <summary>The title: what the player sees first, and where the way into the game begins.</summary>
public sealed class TitleScene() : GameScene(SceneName.TaviTitle)
{
    TitleManager? manager;

    public override void OnActiveScene()
    {
        base.OnActiveScene();
        manager = TitleManager.CreateInstance();
    }

    protected override void OnBegin() => manager?.Initialize();

    public override void OnDeactiveScene() => manager?.DestroySelf();
}
