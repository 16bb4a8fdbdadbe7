namespace Tavi.Engine;

/// <summary>Something that happens to an object, and who wants to know: listeners added by code, and calls written in its template.</summary>
public sealed class SceneEvent : ICopiedSetting
{
    readonly List<Action> listeners = [];
    readonly List<(SceneObject Target, string Operation, object? Argument)> calls = [];

    public void Add(Action listener) => listeners.Add(listener);

    public void Remove(Action listener) => listeners.Remove(listener);

    /// <summary>Removes what code has added; calls of the template stay.</summary>
    public void RemoveAll() => listeners.Clear();

    /// <summary>Tells all, in the order in which they came.</summary>
    public void Invoke()
    {
        for (var i = 0; i < calls.Count; i++)
        {
            var (target, operation, argument) = calls[i];
            if (target.Exists() && !Operation.Call(target, operation, argument))
                Log.Error($"{target} has no operation \"{operation}\"");
        }
        // A listener may remove itself or others.
        foreach (var listener in listeners.ToArray())
            listener();
    }

    internal void Wire(SceneObject target, string operation, object? argument) => calls.Add((target, operation, argument));

    object ICopiedSetting.CopyFor(Func<object?, object?> twin)
    {
        var copy = new SceneEvent();
        foreach (var (target, operation, argument) in calls)
            copy.calls.Add(((SceneObject)twin(target)!, operation, argument));
        return copy;
    }
}

/// <summary>The same for news that carry a value; only code listens.</summary>
public sealed class SceneEvent<T>
{
    readonly List<Action<T>> listeners = [];

    public void Add(Action<T> listener) => listeners.Add(listener);

    public void Remove(Action<T> listener) => listeners.Remove(listener);

    public void RemoveAll() => listeners.Clear();

    public void Invoke(T value)
    {
        foreach (var listener in listeners.ToArray())
            listener(value);
    }
}
