namespace Tavi.Framework;

/// <summary>Holds the table of the resource cache and tells waiting callers of finished loads, once a frame.</summary>
public sealed class ResourceManagerObject : Component
{
    readonly Dictionary<string, ResourceData> ResourceDictionary = new(256);
    readonly LinkedList<(ResourceData[] Entries, Action CallBack)> LoadingRequests = new();

    public ResourceData? Find(string filePath) => ResourceDictionary.GetValueOrDefault(OptimizePath(filePath));

    /// <summary>The key of a path: its extension taken away wherever it occurs, in small letters.</summary>
    public static string OptimizePath(string filePath)
    {
        var extension = Path.GetExtension(filePath);
        return (extension.Length > 0 ? filePath.Replace(extension, "") : filePath).ToLowerInvariant();
    }

    public bool Request<T>(string filePath, LoadCategory category, LoadType type, bool isAssetBundle, Action<T?>? onLoaded) where T : class
    {
        var key = OptimizePath(filePath);
        if (!ResourceDictionary.TryGetValue(key, out var entry))
            return Begin(key, category, type, isAssetBundle, onLoaded is null ? null : asset => onLoaded(asset as T)) is not null;
        entry.ReferenceCount++;
        if (onLoaded is null)
            return true;
        if (entry.IsFinished)
            onLoaded(entry.Asset as T);
        else
            LoadingRequests.AddLast(([entry], () => onLoaded(entry.Asset as T)));
        return true;
    }

    public bool RequestAll(LoadProperty[] properties, Action? onLoaded)
    {
        var entries = new ResourceData[properties.Length];
        for (var i = 0; i < entries.Length; i++)
        {
            var key = OptimizePath(properties[i].filePath);
            if (!ResourceDictionary.TryGetValue(key, out var entry))
                entry = Begin(key, properties[i].category, properties[i].loadType, isAssetBundle: true, null);
            if (entry is null)
                return false;
            entry.ReferenceCount++;
            entries[i] = entry;
        }
        LoadingRequests.AddLast((entries, onLoaded ?? (static () => { })));
        return true;
    }

    public bool LoadNow<T>(string filePath, out T? outAsset, LoadCategory category, LoadType type, bool isAssetBundle) where T : class
    {
        var key = OptimizePath(filePath);
        outAsset = null;
        if (!ResourceDictionary.TryGetValue(key, out var entry) || entry.LoadStatus == LoadStatus.LOADING)
        {
            var asset = type == LoadType.SPRITE ? World.Assets.Load<Sprite>(key) : World.Assets.Load<T>(key) as object;
            if (asset is null)
                return false;
            if (entry is null)
                ResourceDictionary.Add(key, entry = new ResourceData { Name = Path.GetFileName(key), Path = key, Category = category, Type = type, AssetBundle = isAssetBundle });
            (entry.Asset, entry.LoadStatus) = (asset, LoadStatus.SUCCESS);
        }
        outAsset = entry.Asset as T;
        if (outAsset is not null)
            entry.ReferenceCount++;
        return outAsset is not null;
    }

    public void Release(string filePath, LoadCategory category)
    {
        if (Find(filePath) is not { } entry)
            return;
        if (category != LoadCategory.UNKNOWN && (entry.Category &= ~category) != 0)
            return;
        if (--entry.ReferenceCount <= 0)
            Drop(entry);
    }

    public void ReleaseAll(LoadCategory category)
    {
        foreach (var entry in ResourceDictionary.Values.Where(entry => (entry.Category & category) == category).ToList())
            if ((entry.Category &= ~category) == 0)
                Drop(entry);
    }

    public bool ChangeCategory(string filePath, Func<LoadCategory, LoadCategory> change)
    {
        if (Find(filePath) is not { } entry)
            return false;
        entry.Category = change(entry.Category);
        return true;
    }

    protected override void OnFrame()
    {
        for (var at = LoadingRequests.First; at is not null;)
        {
            var next = at.Next;
            // Whoever waits for an entry that was given back meanwhile is told as well: no wait is left without an end.
            if (Array.TrueForAll(at.Value.Entries, entry => entry.IsFinished || !ResourceDictionary.ContainsValue(entry)))
            {
                LoadingRequests.Remove(at);
                at.Value.CallBack();
            }
            at = next;
        }
    }

    /// <summary>Starts a load and makes its entry. None when no pack has the path.</summary>
    ResourceData? Begin(string key, LoadCategory category, LoadType type, bool isAssetBundle, Action<object?>? onLoaded)
    {
        var entry = new ResourceData
        {
            Name = Path.GetFileName(key), Path = key, Category = category, Type = type, AssetBundle = isAssetBundle, ReferenceCount = 1, LoadStatus = LoadStatus.LOADING
        };
        if (isAssetBundle)
        {
            if (!AssetBundleLoader.Instance.LoadAssetAsync(key, type, OnLoadedObject))
                return null;
        }
        else
            ResourcesLoader.Instance.LoadResourceAsync(key, type, OnLoadedObject);
        ResourceDictionary.Add(key, entry);
        return entry;

        void OnLoadedObject(string path, object? asset)
        {
            if (ResourceDictionary.GetValueOrDefault(path) != entry)
                return;
            if (entry.LoadStatus == LoadStatus.LOADING)
                (entry.Asset, entry.LoadStatus) = (asset, asset is null ? LoadStatus.FAILURE : LoadStatus.SUCCESS);
            onLoaded?.Invoke(entry.Asset);
        }
    }

    void Drop(ResourceData entry)
    {
        // Templates are small and used again soon.
        if (entry.Asset is not (null or SceneObject))
            World.Assets.Forget(entry.Path);
        entry.Asset = null;
        ResourceDictionary.Remove(entry.Path);
    }
}
