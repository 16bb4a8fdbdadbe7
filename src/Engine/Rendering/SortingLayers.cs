namespace Tavi.Engine;

/// <summary>The named layers of the one drawing order, the one furthest back first.</summary>
public sealed class SortingLayers
{
    readonly List<string> names = ["Default"];

    public IReadOnlyList<string> Names => names;

    /// <summary>Sets the names, back to front. The first one is where everything stands that names none.</summary>
    public void Define(params ReadOnlySpan<string> backToFront)
    {
        names.Clear();
        names.AddRange(backToFront);
    }

    /// <summary>The place of a layer; an unknown name is reported and counts as the first.</summary>
    public int IndexOf(string name)
    {
        var index = names.IndexOf(name);
        if (index >= 0)
            return index;
        Log.Error($"There is no sorting layer \"{name}\". There are: {string.Join(", ", names)}");
        return 0;
    }
}
