namespace Tavi.Engine;

/// <summary>The same as <see cref="SceneEvent"/> for news that carry a value; only code listens.</summary>
public sealed class SceneEvent<T>
{
    readonly ListenerList<Action<T>> listeners = new();

    public void Add(Action<T> listener) => listeners.Add(listener);

    public void Invoke(T value)
    {
        foreach (var listener in listeners.Current)
            try
            {
                listener(value);
            }
            catch (Exception failure)
            {
                ListenerList<Action<T>>.Report(listener, failure);
            }
    }
}
