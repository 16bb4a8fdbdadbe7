/*
 * Keeps one entry for each path key and shares it among callers. Take finds or makes the entry and
 * starts its load through one of the two loaders, whose answer lands in the entry itself; LoadNow
 * loads within the call instead. Callbacks that have to wait stay in LoadingRequests with the
 * entries they watch, until OnFrame finds those finished. Release goes by count and ReleaseAll by
 * category, and both end in Drop.
 */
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
        // The extension includes its dot, so "UI/Icon.PNG" becomes "ui/icon". The length check is
        // needed because Replace throws on an empty search string.
        var extension = Path.GetExtension(filePath);
        return (extension.Length > 0 ? filePath.Replace(extension, "") : filePath).ToLowerInvariant();
    }

    public bool Request<T>(string filePath, LoadCategory category, LoadType type, bool isAssetBundle, Action<T?>? onLoaded) where T : class
    {
        if (Take(new LoadProperty(filePath, category, type), isAssetBundle) is not { } entry)
            return false;
        // A failed entry counts as finished too: while it stays in the table, later callers get
        // null at once and no new load begins.
        if (entry.IsFinished)
            onLoaded?.Invoke(entry.Asset as T);
        else if (onLoaded is not null)
            LoadingRequests.AddLast(([entry], () => onLoaded(entry.Asset as T)));
        return true;
    }

    public bool RequestAll(LoadProperty[] properties, Action? onLoaded)
    {
        var entries = new List<ResourceData>();
        foreach (var property in properties)
        {
            // Asked before Take, which adds the entry. A new path listed twice is new only the
            // first time and ends with 3 references: 1 from Take, 1 here, 1 from the second Take.
            var isNew = Find(property.filePath) is null;
            if (Take(property, isAssetBundle: true) is not { } entry)
                continue;
            // Whoever finds all of a batch loaded asks for nothing and holds nothing: this one stands for them.
            if (isNew)
                entry.ReferenceCount++;
            entries.Add(entry);
        }
        // Even a batch that is finished or empty is answered from OnFrame, not inside this call.
        LoadingRequests.AddLast(([.. entries], onLoaded ?? (static () => { })));
        return entries.Count == properties.Length;
    }

    public bool LoadNow<T>(string filePath, out T? outAsset, LoadCategory category, LoadType type, bool isAssetBundle) where T : class
    {
        var key = OptimizePath(filePath);
        outAsset = null;
        // An entry still loading is loaded again here and marked SUCCESS, so its waiting callers
        // are served as well and the late answer of the first load is ignored.
        if (!ResourceDictionary.TryGetValue(key, out var entry) || entry.LoadStatus == LoadStatus.LOADING)
        {
            if ((type == LoadType.SPRITE ? Load<Sprite>() : Load<T>() as object) is not { } asset)
                return false;
            if (entry is null)
                ResourceDictionary.Add(
                    key, entry = new ResourceData { Path = key, Category = category, Type = type, AssetBundle = isAssetBundle });
            (entry.Asset, entry.LoadStatus) = (asset, LoadStatus.SUCCESS);
        }
        outAsset = entry.Asset as T;
        // A new entry starts at 0 references, and only a caller that gets its asset as T is
        // counted.
        if (outAsset is not null)
            entry.ReferenceCount++;
        return outAsset is not null;

        TAny? Load<TAny>() where TAny : class =>
            isAssetBundle ? AssetBundleLoader.Instance.LoadAssetSync<TAny>(key) : ResourcesLoader.Instance.LoadResourceSync<TAny>(key);
    }

    public void Release(string filePath, LoadCategory category)
    {
        if (Find(filePath) is not { } entry)
            return;
        // Clears the bit and stops while others remain. With ADVENTURE and PUZZLE (8 + 16 = 24),
        // releasing ADVENTURE leaves 16 and the count untouched; releasing PUZZLE then leaves 0
        // and takes one reference off.
        if (category != LoadCategory.UNKNOWN && (entry.Category &= ~category) != 0)
            return;
        if (--entry.ReferenceCount <= 0)
            Drop(entry);
    }

    public void ReleaseAll(LoadCategory category)
    {
        // Copied to a list first, since Drop removes from the table being walked. Reference counts
        // play no part here.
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
            if (Array.TrueForAll(at.Value.Entries, static entry => entry.IsFinished))
            {
                // Removed before the call, so a callback that throws is not called again in the
                // next frame.
                LoadingRequests.Remove(at);
                at.Value.CallBack();
            }
            at = next;
        }
    }

    /// <summary>Counts a reference, and begins the load of what nobody has asked for yet. None when no pack has the path.</summary>
    ResourceData? Take(LoadProperty wanted, bool isAssetBundle)
    {
        var key = OptimizePath(wanted.filePath);
        if (ResourceDictionary.TryGetValue(key, out var entry))
        {
            // An entry already there keeps its own category and type; those wanted now are not
            // applied.
            entry.ReferenceCount++;
            return entry;
        }
        entry = new ResourceData
        {
            Path = key, Category = wanted.category, Type = wanted.loadType,
            AssetBundle = isAssetBundle, ReferenceCount = 1, LoadStatus = LoadStatus.LOADING
        };
        if (!isAssetBundle)
            ResourcesLoader.Instance.LoadResourceAsync(key, wanted.loadType, End);
        else if (!AssetBundleLoader.Instance.LoadAssetAsync(key, wanted.loadType, End))
            return null;
        // Reached only when a load was accepted, so a path that no pack has leaves no entry
        // behind.
        ResourceDictionary.Add(key, entry);
        return entry;

        void End(string path, object? asset)
        {
            // Drop or LoadNow may have settled the entry meanwhile; a late answer must not
            // overwrite that.
            if (entry.LoadStatus == LoadStatus.LOADING)
                (entry.Asset, entry.LoadStatus) = (asset, asset is null ? LoadStatus.FAILURE : LoadStatus.SUCCESS);
        }
    }

    void Drop(ResourceData entry)
    {
        // Templates are small and used again soon.
        if (entry.Asset is not (null or SceneObject))
            World.Assets.Forget(entry.Path);
        // Whoever still waits for it is told that nothing comes.
        (entry.Asset, entry.LoadStatus) = (null, LoadStatus.FAILURE);
        // The next request for this path makes a fresh entry, while requests still waiting hold
        // the old one.
        ResourceDictionary.Remove(entry.Path);
    }
}
