namespace Tavi.Engine;

/// <summary>
/// An asset on its way. In a window it is read on a thread of its own; without one it is read at the beginning of the next frame, so that
/// a run always goes the same way. A failure is reported.
/// </summary>
public sealed class AssetLoad<T> : ILoad where T : class
{
    ILoad? pixels;
    bool isRead;

    internal AssetLoad(AssetStore store, string path)
    {
        var world = World.Current;
        if (world.LoadsOnThread)
        {
            world.BeginWork();
            AssetThread.Run(() =>
            {
                try
                {
                    var asset = store.Load(path, typeof(T), out var problem);
                    world.Post(() => Finish((T?)asset, problem));
                }
                finally
                {
                    world.EndWork();
                }
            });
        }
        else
            world.Post(() => Finish((T?)store.Load(path, typeof(T), out var problem), problem));
    }

    /// <summary>The result; none before the end and after a failure.</summary>
    public T? Asset { get; private set; }

    public bool IsDone => isRead && pixels is null or { IsDone: true };

    public bool HasFailed => isRead && Asset is null;

    public float Progress => IsDone ? 1 : isRead ? 0.5f : 0;

    void Finish(T? asset, string? problem)
    {
        if (problem is not null)
            Log.Error(problem);
        Asset = asset;
        pixels = (asset as Texture ?? (asset as Sprite)?.Texture)?.Prepare();
        isRead = true;
    }
}
