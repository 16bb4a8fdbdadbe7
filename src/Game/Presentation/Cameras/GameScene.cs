using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>Base of the game's phases.</summary>
/// <param name="engineScene">The engine scene in which it plays; none to stay in the one that is there.</param>
public abstract class GameScene(string? engineScene = null) : SceneBase
{
    SceneLoad? load;
    bool hasBegun;

    public override void OnInitialize()
    {
        if (engineScene is not null)
            LoadSceneAsync(engineScene);
    }

    public override bool IsInitialized()
    {
        ActivationLoadedScene();
        return engineScene is null || IsDoneLoadScene();
    }

    public override void OnUpdate()
    {
        if (hasBegun)
            return;
        hasBegun = true;
        OnBegin();
    }

    /// <summary>The change to this scene is over; from now on another one can be asked for.</summary>
    protected virtual void OnBegin() { }

    public override void OnDeactiveScene() { }

    /// <summary>The system camera shows everything; the scene's own one only gives it its background.</summary>
    public override void OnActiveScene() => CameraManager.Instance.EnableSceneMainCamera("Main Camera", false);

    /// <summary>Gives the phase up for the title, which fetches the newest save.</summary>
    public virtual void BackToTitle() { }

    public override void OnExit() { }

    public override void OnEnter() { }

    /// <summary>
    /// Begins to load the scene. It waits for <see cref="ActivationLoadedScene"/> before it takes the place of the old one.
    /// </summary>
    protected void LoadSceneAsync(string sceneName) => load = ResourcesLoader.Instance.LoadSceneAsync(sceneName);

    /// <summary>Loaded, or failed: whoever waits goes on either way.</summary>
    protected bool IsDoneLoadScene() => load is { IsDone: true };

    protected void ActivationLoadedScene() => load?.MayBegin = true;
}
