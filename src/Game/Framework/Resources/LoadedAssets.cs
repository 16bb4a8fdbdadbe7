namespace Tavi.Framework;

/// <summary>What is loaded together for one place, and given back with it.</summary>
public sealed class LoadedAssets
{
    readonly List<string> paths = [];
    int waiting;
    object batch = new();

    /// <summary>Everything has come, or cannot be had.</summary>
    public bool IsDone => waiting == 0;

    /// <param name="take">Gets none for what cannot be had. It is not called any more after <see cref="Release"/>.</param>
    public void Load<T>(string path, Action<T?> take) where T : class
    {
        waiting++;
        var mine = batch;
        if (ResourceManager.Instance.LoadResourceRequest<T>(
            path, LoadCategory.ADVENTURE, typeof(T) == typeof(Sprite) ? LoadType.SPRITE : LoadType.DEFAULT, Take))
            paths.Add(path);
        else
            Take(null);

        void Take(T? asset)
        {
            if (mine != batch)
                return;
            waiting--;
            take(asset);
        }
    }

    public void Release()
    {
        (waiting, batch) = (0, new object());
        foreach (var path in paths)
            ResourceManager.Instance.UnLoadResource(path);
        paths.Clear();
    }
}
