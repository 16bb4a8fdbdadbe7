using Tavi.Framework;

namespace Tavi.Title;

/// <summary>The first phase. It needs no scene of its own: the program begins in it.</summary>
public sealed class BootScene : GameScene
{
    public override void OnUpdate() => GameSceneManager.Instance.ChangeScene(GameSceneType.ADVENTURE);
}
