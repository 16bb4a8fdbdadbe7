using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>The phase in which a stage is played.</summary>
public sealed class PuzzleScene() : GameScene(SceneName.TaviPuzzle)
{
    PuzzleManager? manager;

    public override void OnActiveScene()
    {
        base.OnActiveScene();
        manager = PuzzleManager.CreateInstance();
        manager.Initialize();
    }

    public override void BackToTitle() => manager.OrNull()?.RequestBackToTitle();

    /// <summary>From now on the board is gone.</summary>
    public override void OnExit() => manager.OrNull()?.Enabled = false;

    public override void OnDeactiveScene()
    {
        manager.OrNull()?.DestroySelf();
        manager = null;
        base.OnDeactiveScene();
    }
}
