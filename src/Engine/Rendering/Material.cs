namespace Tavi.Engine;

/// <summary>
/// A special way to draw: a kind that the drawing side knows, with named values. Shared by all who name it, until one makes a copy.
/// </summary>
public sealed class Material(string name, string kind) : IAsset
{
    readonly Dictionary<string, object> values = [];

    public string Name { get; } = name;

    /// <summary>What the drawing side does with it.</summary>
    public string Kind { get; } = kind;

    public Material Copy()
    {
        var copy = new Material(Name, Kind);
        foreach (var (key, value) in values)
            copy.values[key] = value;
        return copy;
    }

    public T Get<T>(string key, T otherwise) => values.GetValueOrDefault(key) is T value ? value : otherwise;

    public void Set<T>(string key, T value) where T : notnull => values[key] = value;
}
