using Tavi.Presentation;

namespace Tavi.Toolkit;

/// <summary>
/// Several scenes that are loaded side by side, of which one is seen. What was hidden within a scene stays so when it comes back.
/// </summary>
public sealed class SceneSwitch
{
    readonly Dictionary<string, List<RenderOption>> scenes = [];
    bool enabledHook;

    /// <summary>The scene that is seen.</summary>
    public string ActiveSceneName { get; private set; } = "";

    /// <param name="isHide">It is not seen until it is switched to.</param>
    public void AddScene(string sceneName, bool isHide, bool isActiveScene)
    {
        if (isActiveScene)
            ActiveSceneName = sceneName;
        scenes.Add(sceneName, Collect(sceneName));
        if (isHide)
            PutAway(scenes[sceneName]);
    }

    /// <summary>Forgets the scene, which stays as it is.</summary>
    public void RemoveScene(string sceneName) => scenes.Remove(sceneName);

    public void UnloadAndRemoveScene(string sceneName)
    {
        if (!IsLoadedScene(sceneName))
            return;
        World.Current.Unload(Find(sceneName)!);
        RemoveScene(sceneName);
    }

    public bool IsLoadedScene(string sceneName) => scenes.ContainsKey(sceneName) && Find(sceneName) is not null;

    /// <summary>Makes it the scene to which new objects belong.</summary>
    public bool ActiveScene(string sceneName)
    {
        if (!IsLoadedScene(sceneName))
            return false;
        (World.Current.ActiveScene, ActiveSceneName) = (Find(sceneName)!, sceneName);
        return true;
    }

    public bool ShowScene(string sceneName) => ForEach(sceneName, static option => option.Show());

    public bool HideScene(string sceneName) => ForEach(sceneName, static option => option.Hide());

    public bool SnapshotScene(string sceneName) => ForEach(sceneName, static option => option.Snapshot());

    public bool RestoreScene(string sceneName) => ForEach(sceneName, static option => option.Restore());

    /// <summary>Shows another scene in the place of the one that is seen. False when one of them is not there.</summary>
    public bool SwitchScene(string sceneName)
    {
        if (sceneName == ActiveSceneName)
            return true;
        if (!IsLoadedScene(ActiveSceneName) || !IsLoadedScene(sceneName))
            return false;
        PutAway(scenes[ActiveSceneName]);
        ActiveSceneName = sceneName;
        return RestoreScene(sceneName);
    }

    /// <summary>Finds the scene's parts anew and forgets how they were.</summary>
    public bool UpdateObject(string sceneName)
    {
        if (!scenes.ContainsKey(sceneName))
            return false;
        scenes[sceneName] = Collect(sceneName);
        return true;
    }

    /// <summary>From now on scenes are forgotten when they are unloaded.</summary>
    public void RegisterHookSceneUnloaded()
    {
        if (!enabledHook)
            World.Current.SceneUnloaded += Forget;
        enabledHook = true;
    }

    public void UnRegisterHookSceneUnloaded()
    {
        World.Current.SceneUnloaded -= Forget;
        enabledHook = false;
    }

    void Forget(EngineScene scene) => RemoveScene(scene.Name);

    bool ForEach(string sceneName, Action<RenderOption> act)
    {
        if (!IsLoadedScene(sceneName))
            return false;
        scenes[sceneName].ForEach(act);
        return true;
    }

    static void PutAway(List<RenderOption> options)
    {
        foreach (var option in options)
        {
            option.Snapshot();
            option.Hide();
        }
    }

    static EngineScene? Find(string sceneName) => World.Current.Scenes().FirstOrDefault(scene => scene.Name == sceneName);

    /// <summary>All that is drawn below the scene's roots, but for its UI.</summary>
    static List<RenderOption> Collect(string sceneName)
    {
        var options = new List<RenderOption>();
        foreach (var root in Find(sceneName)?.Roots ?? [])
            foreach (var child in root.Transform.Children)
                Add(child);
        return options;

        void Add(Transform at)
        {
            foreach (var component in at.Object.Components)
                if (component is Renderer and not Graphic or SpriteMask)
                    options.Add(new RenderOption(component));
            foreach (var child in at.Children)
                Add(child);
        }
    }
}
