namespace Tavi.Framework;

/// <summary>
/// Runs one game scene at a time and walks the old and the next one through each change, at most one state a frame. What is asked for
/// while a change runs is dropped.
/// </summary>
public sealed class GameSceneManager : SingletonComponent<GameSceneManager>
{
    /// <summary>Where a change stands.</summary>
    public enum UpdateSceneState
    {
        DEFAULT = 0, EXIT_CURRENT = 1, EXIT = 2, ENTER_NEXT = 3, WAIT_ENTER = 4, ENTER = 5
    }

    /// <summary>Makes the scene of each type. The program fills it, since the scenes lie above this layer.</summary>
    public Dictionary<GameSceneType, Func<SceneBase>> Makers { get; } = [];

    public UpdateSceneState SceneState { get; set; }

    public GameSceneType CurrentSceneType { get; set; }

    public GameSceneType NextSceneType { get; set; }

    public GameSceneType PrevSceneType { get; set; }

    public SceneBase? CurrentScene { get; set; }

    public SceneBase? NextScene { get; set; }

    public void Initialize() => SceneState = UpdateSceneState.DEFAULT;

    public void ChangeScene(GameSceneType sceneType)
    {
        if (SceneState != UpdateSceneState.DEFAULT)
            return;
        NextSceneType = sceneType;
        SceneState = UpdateSceneState.EXIT_CURRENT;
    }

    public bool IsExitScene() => CurrentScene?.IsExit() ?? true;

    public bool IsInitializedNextScene() => NextScene?.IsInitialized() ?? true;

    public bool IsStartEnterScene() => CurrentScene?.IsStartEnterScene() ?? true;

    public bool IsEnterScene() => CurrentScene?.IsEnter() ?? true;

    /// <summary>A new scene of that type, or none for a type that has no scene.</summary>
    public SceneBase? CreateNextScene(GameSceneType sceneType)
    {
        Log.Info($"Scene {sceneType}");
        return Makers.TryGetValue(sceneType, out var make) ? make() : null;
    }

    public void SwitchScene()
    {
        Tell(CurrentScene, static scene => scene.OnDeactiveScene());
        PrevSceneType = CurrentSceneType;
        CurrentScene = NextScene;
        CurrentSceneType = NextSceneType;
        OnSwitchScene();
        Tell(CurrentScene, static scene => scene.OnActiveScene());
    }

    public void OnSwitchScene() { }

    /// <summary>A scene that fails at a step of the change must not hold it there: the step would come again with every frame.</summary>
    static void Tell(SceneBase? scene, Action<SceneBase> step)
    {
        try
        {
            if (scene is not null)
                step(scene);
        }
        catch (Exception failure)
        {
            Log.Error($"{scene!.GetType().Name} failed during a change of scenes", failure);
        }
    }

    protected override void OnFrame()
    {
        if (NextSceneType != GameSceneType.UNKNOWN)
            SceneState = StepChange();
        else if (SceneState == UpdateSceneState.DEFAULT)
            CurrentScene?.OnUpdate();
    }

    UpdateSceneState StepChange()
    {
        switch (SceneState)
        {
            case UpdateSceneState.EXIT_CURRENT:
                NextScene = CreateNextScene(NextSceneType);
                if (NextScene is null)
                    return UpdateSceneState.EXIT_CURRENT;
                Tell(NextScene, static scene => scene.OnInitialize());
                if (CurrentScene is null)
                    return UpdateSceneState.ENTER_NEXT;
                Tell(CurrentScene, static scene => scene.OnExit());
                return UpdateSceneState.EXIT;

            case UpdateSceneState.EXIT when IsExitScene():
                return UpdateSceneState.ENTER_NEXT;

            case UpdateSceneState.ENTER_NEXT when IsInitializedNextScene():
                SwitchScene();
                return UpdateSceneState.WAIT_ENTER;

            case UpdateSceneState.WAIT_ENTER when IsStartEnterScene():
                Tell(CurrentScene, static scene => scene.OnEnter());
                return UpdateSceneState.ENTER;

            case UpdateSceneState.ENTER when IsEnterScene():
                NextScene = null;
                NextSceneType = GameSceneType.UNKNOWN;
                return UpdateSceneState.DEFAULT;

            default:
                return SceneState;
        }
    }
}
