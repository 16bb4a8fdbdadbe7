namespace Tavi.Engine;

/// <summary>
/// A special way to draw: a kind that the drawing side knows, with named values. Shared by all who name it, until one makes a copy.
/// </summary>
public sealed class Material(string name, string kind = "") : IAsset
{
    readonly Dictionary<string, Value> values = [];

    public string Name { get; } = name;

    /// <summary>What the drawing side does with it; one of <see cref="MaterialKinds"/>.</summary>
    [Setting] public string Kind { get; private set; } = kind;

    public Material Copy()
    {
        var copy = new Material(Name, Kind);
        foreach (var (key, value) in values)
            copy.values[key] = value.Copy();
        return copy;
    }

    public T Get<T>(string key, T otherwise) => values.GetValueOrDefault(key) is Value<T> value ? value.Content : otherwise;

    public void Set<T>(string key, T value) where T : notnull
    {
        // A value that changes every frame keeps its place in memory.
        if (values.GetValueOrDefault(key) is Value<T> known)
            known.Content = value;
        else
            values[key] = new Value<T> { Content = value };
    }

    abstract class Value
    {
        public abstract Value Copy();
    }

    sealed class Value<T> : Value
    {
        public required T Content;

        public override Value Copy() => new Value<T> { Content = Content };
    }
}
