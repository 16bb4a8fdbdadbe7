namespace Tavi.Framework;

/// <summary>
/// The work of one phase of the game. The scene machine calls the hooks; the questions are asked every frame until the answer is yes.
/// </summary>
public abstract class SceneBase
{
    /// <summary>The scene was made; the one before still runs.</summary>
    public abstract void OnInitialize();

    /// <summary>Whether everything is there to take over.</summary>
    public virtual bool IsInitialized() => true;

    /// <summary>Once a frame while the scene runs and no change is under way.</summary>
    public abstract void OnUpdate();

    /// <summary>The next scene takes over.</summary>
    public abstract void OnDeactiveScene();

    /// <summary>The scene has taken over.</summary>
    public abstract void OnActiveScene();

    /// <summary>Another scene was asked for.</summary>
    public abstract void OnExit();

    /// <summary>Whether the scene has finished leaving.</summary>
    public virtual bool IsExit() => true;

    public abstract void OnEnter();

    /// <summary>Whether the scene has finished entering.</summary>
    public virtual bool IsEnter() => true;

    /// <summary>Whether the scene may begin to enter.</summary>
    public virtual bool IsStartEnterScene() => true;
}
