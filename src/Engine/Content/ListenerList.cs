namespace Tavi.Engine;

/// <summary>
/// Listeners in the order in which they came. Every change makes a new array, so that a listener may add and remove while all are being
/// told, and telling them costs no memory.
/// </summary>
sealed class ListenerList<T> where T : Delegate
{
    public T[] Current { get; private set; } = [];

    public void Add(T listener) => Current = [.. Current, listener];

    public void Remove(T listener)
    {
        var at = Array.IndexOf(Current, listener);
        if (at >= 0)
            Current = [.. Current[..at], .. Current[(at + 1)..]];
    }

    public void Clear() => Current = [];

    public static void Report(T listener, Exception failure) =>
        Log.Error($"A listener failed: {listener.Target as Component ?? (object?)listener.Method.DeclaringType}, {listener.Method.Name}",
            failure);
}
