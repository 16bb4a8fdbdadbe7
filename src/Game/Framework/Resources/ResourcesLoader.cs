namespace Tavi.Framework;

/// <summary>Loads what came with the program, at most eight at a time, and the scenes, one at a time.</summary>
public sealed class ResourcesLoader : Singleton<ResourcesLoader>
{
    LoadQueue queue = null!;

    protected override void OnMade() => queue = MakeDriver<LoadQueue>("LoadManager_LoadResourceObject");

    /// <param name="onLoaded">Gets the path as it was asked for, and the asset or none.</param>
    public void LoadResourceAsync(string resourcePath, LoadType type, Action<string, object?> onLoaded, int loadGroup = 0) =>
        queue.Add(resourcePath, type, onLoaded, loadGroup);

    public T? LoadResourceSync<T>(string resourcePath) where T : class => World.Current.Assets.Load<T>(resourcePath);

    /// <summary>Forgets the waiting requests of a group; what loads already still answers.</summary>
    public void CancelResourceLoading(int LoadGroupID) => queue.Cancel(LoadGroupID);

    /// <summary>
    /// Begins to load a scene that takes the place of the one before. What stands in the old scene goes at once; the new one waits until
    /// its <see cref="SceneLoad.MayBegin"/> is set.
    /// </summary>
    public SceneLoad LoadSceneAsync(string sceneName)
    {
        var world = World.Current;
        foreach (var root in world.ActiveScene.Roots.ToArray())
            root.Destroy();
        var load = world.LoadScene("Scenes/" + sceneName);
        load.MayBegin = false;
        return load;
    }

    public SceneLoad AddSceneAsync(string sceneName) => World.Current.LoadScene("Scenes/" + sceneName, added: true);
}
