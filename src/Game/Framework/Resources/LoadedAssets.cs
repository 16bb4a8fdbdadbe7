namespace Tavi.Framework;

/// <summary>What is loaded together for one place, and given back with it.</summary>
public sealed class LoadedAssets
{
    readonly List<string> paths = [];
    int waiting;

    /// <summary>Everything has come, or cannot be had.</summary>
    public bool IsDone => waiting == 0;

    /// <param name="take">Gets none for what cannot be had. It is not called any more after <see cref="Release"/>.</param>
    public void Load<T>(string path, Action<T?> take) where T : class
    {
        waiting++;
        if (ResourceManager.Instance.LoadResourceRequest<T>(
            path, LoadCategory.ADVENTURE, typeof(T) == typeof(Sprite) ? LoadType.SPRITE : LoadType.DEFAULT, Take))
            paths.Add(path);
        else
            Take(null);

        void Take(T? asset)
        {
            if (waiting-- > 0)
                take(asset);
        }
    }

    public void Release()
    {
        waiting = 0;
        foreach (var path in paths)
            ResourceManager.Instance.UnLoadResource(path);
        paths.Clear();
    }
}
