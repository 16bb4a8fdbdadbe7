/*
 * Requests pass from a waiting list to a running list, and both are worked only in OnFrame.
 * Finished loads leave first, so their places are filled in the same frame: with 16 running and 3
 * done, up to 3 waiting ones begin.
 */
namespace Tavi.Framework;

/// <summary>Loads content in the order asked for, a limited number at a time.</summary>
public sealed class LoadQueue : Component
{
    readonly LinkedList<(string Path, LoadType Type, Action<string, object?> OnFinished, int Group)> waiting = new();
    readonly List<(string Path, ILoad Load, Func<object?> Asset, Action<string, object?> OnFinished)> running = [];

    /// <summary>The most that load at once.</summary>
    public int Limit { get; set; } = 8;

    public int RunningCount => running.Count;

    public void Add(string path, LoadType type, Action<string, object?> onFinished, int group = 0) =>
        waiting.AddLast((path, type, onFinished, group));

    /// <summary>Forgets those of a group that have not begun.</summary>
    public void Cancel(int group)
    {
        for (var at = waiting.First; at is not null;)
        {
            // Taken before the removal, because a removed node loses its link to the next.
            var next = at.Next;
            if (at.Value.Group == group)
                waiting.Remove(at);
            at = next;
        }
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < running.Count; i++)
            if (running[i] is { Load.IsDone: true } done)
            {
                // Stepping back keeps the entry that slides into this index from being skipped.
                // Removal comes before the callback, which thus finds the place already free.
                running.RemoveAt(i--);
                done.OnFinished(done.Path, done.Asset());
            }
        while (running.Count < Limit && waiting.First is { Value: var next })
        {
            waiting.RemoveFirst();
            if (next.Type == LoadType.SPRITE)
                Begin<Sprite>(next.Path, next.OnFinished);
            else
                Begin<object>(next.Path, next.OnFinished);
        }
    }

    void Begin<T>(string path, Action<string, object?> onFinished) where T : class
    {
        var load = World.Assets.LoadLater<T>(path);
        // The delegate reads the asset only once the load is done.
        running.Add((path, load, () => load.Asset, onFinished));
    }
}
