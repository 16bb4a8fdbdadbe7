namespace Tavi.Engine;

/// <summary>
/// Something that happens to an object, and who wants to know: calls written in its template, then listeners added by code. One that
/// fails is reported, and the others still hear of it.
/// </summary>
public sealed class SceneEvent : ICopiedSetting
{
    readonly ListenerList<Action> listeners = new();
    readonly List<(SceneObject Target, string Operation, object? Argument)> calls = [];

    public void Add(Action listener) => listeners.Add(listener);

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
        foreach (var listener in listeners.Current)
            try
            {
                listener();
            }
            catch (Exception failure)
            {
                ListenerList<Action>.Report(listener, failure);
            }
    }

    internal void Wire(SceneObject target, string operation, object? argument) => calls.Add((target, operation, argument));

    object ICopiedSetting.CopyFor(Func<object?, object?> twin)
    {
        var copy = new SceneEvent();
        foreach (var (target, operation, argument) in calls)
            copy.calls.Add(((SceneObject)twin(target)!, operation, twin(argument)));
        return copy;
    }
}
