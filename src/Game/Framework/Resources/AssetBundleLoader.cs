using System.Collections.Concurrent;

namespace Tavi.Framework;

/// <summary>
/// Loads out of the downloaded packs, at most sixteen assets at a time. A pack that is registered covers what lies at the same paths in
/// packs that are no newer and in the program itself.
/// </summary>
public sealed class AssetBundleLoader : Singleton<AssetBundleLoader>
{
    readonly List<(string Path, IAssetSource Source)> packs = [];

    /// <summary>Packs that are open, and whose turn to be registered has not come yet.</summary>
    readonly ConcurrentDictionary<PackSource, bool> opened = [];

    LoadQueue queue = null!;

    /// <summary>How a registration ended.</summary>
    public enum LoadStatus
    {
        Success = 0, LoadingError = 1
    }

    /// <summary>Called when content is asked for that no pack holds, or that cannot be read: the download may be broken.</summary>
    public Action<string>? Missing { get; set; }

    /// <summary>Opens the file of a pack; called beside the frames.</summary>
    public Func<string, Stream> Open { get; set; } = File.OpenRead;

    /// <summary>Registrations under way.</summary>
    public int RegisterAssetBundleQueueCount { get; private set; }

    public int LoadQueueCount => queue.RunningCount;

    public int MaxLoadRequest { get => queue.Limit; set => queue.Limit = value; }

    protected override void OnMade()
    {
        queue = MakeDriver<LoadQueue>("AssetBundleLoader_AssetBundleLoaderObject");
        queue.Limit = 16;
        World.Current.Ended += Close;
    }

    /// <summary>Begins to register a pack; the listener is told once how it ended.</summary>
    public void LoadAssetBundle(string assetBundlePath, int version, Action<LoadStatus, string> onFinished)
    {
        RegisterAssetBundleQueueCount++;
        var world = World.Current;
        FileWorkers.Start(() =>
        {
            PackSource? pack = null;
            Stream? file = null;
            try
            {
                file = Open(assetBundlePath);
                pack = new PackSource(assetBundlePath, file);
                opened[pack] = true;
            }
            catch (Exception failure)
            {
                file?.Dispose();
                Log.Error($"The pack {assetBundlePath} cannot be opened", failure);
            }
            world.Post(() => Register(pack));
        });

        void Register(PackSource? pack)
        {
            RegisterAssetBundleQueueCount--;
            if (pack is not null)
            {
                opened.TryRemove(pack, out _);
                packs.Add((assetBundlePath, pack));
                world.Assets.Mount(pack, version);
            }
            onFinished(pack is null ? LoadStatus.LoadingError : LoadStatus.Success, assetBundlePath);
        }
    }

    /// <summary>Begins to load an asset. False when nothing lies at the path; the alarm is raised then.</summary>
    public bool LoadAssetAsync(string resourcePath, LoadType type, Action<string, object?> onFinished, int loadGroupID = 0)
    {
        if (!World.Current.Assets.Has(resourcePath))
        {
            Miss($"Not find asset bundle : {resourcePath}");
            return false;
        }
        queue.Add(resourcePath, type, End, loadGroupID);
        return true;

        void End(string path, object? asset)
        {
            if (asset is null)
                Miss($"Not find asset : {path}");
            onFinished(path, asset);
        }

        void Miss(string problem)
        {
            Log.Error(problem);
            Missing?.Invoke(resourcePath);
        }
    }

    /// <summary>Loads an asset at once. When it cannot, the alarm is raised.</summary>
    public T? LoadAssetSync<T>(string resourcePath) where T : class
    {
        var asset = World.Current.Assets.Load<T>(resourcePath);
        if (asset is null)
            Missing?.Invoke(resourcePath);
        return asset;
    }

    public void CancelCommand(int loadGroupID) => queue.Cancel(loadGroupID);

    public void UnloadAssetBundle(string assetBundlePath)
    {
        for (var i = packs.Count - 1; i >= 0; i--)
            if (string.Equals(packs[i].Path, assetBundlePath, StringComparison.OrdinalIgnoreCase))
            {
                World.Current.Assets.Unmount(packs[i].Source);
                packs.RemoveAt(i);
            }
    }

    public void UnloadAllAssetBundle()
    {
        foreach (var (_, source) in packs)
            World.Current.Assets.Unmount(source);
        packs.Clear();
    }

    /// <summary>Closes all packs in the end, and with that takes their readable copies away.</summary>
    void Close()
    {
        FileWorkers.Finish();
        UnloadAllAssetBundle();
        foreach (var pack in opened.Keys)
            pack.Dispose();
    }
}
