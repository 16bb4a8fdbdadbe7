namespace Tavi.Engine;

/// <summary>
/// Listeners in the order in which they came. Every change makes a new array, so that a listener may add others while all are being told,
/// and telling them costs no memory.
/// </summary>
sealed class ListenerList<T> where T : Delegate
{
    public T[] Current { get; private set; } = [];

    public void Add(T listener) => Current = [.. Current, listener];

    public void Clear() => Current = [];

    public static void Report(T listener, Exception failure) =>
        Log.Error($"A listener failed: {listener.Target as Component ?? (object?)listener.Method.DeclaringType}, {listener.Method.Name}",
            failure);
}
