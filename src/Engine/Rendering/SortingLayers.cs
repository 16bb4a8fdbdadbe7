namespace Tavi.Engine;

/// <summary>The named layers of the one drawing order, the one furthest back first.</summary>
public sealed class SortingLayers
{
    readonly List<string> names = ["Default"];
    readonly HashSet<string> reported = [];

    /// <summary>Sets the names, back to front. The first one is where everything stands that names none.</summary>
    public void Define(params ReadOnlySpan<string> backToFront)
    {
        names.Clear();
        names.AddRange(backToFront);
    }

    /// <summary>The place of a layer; no name means the first, and an unknown one is reported and counts as the first.</summary>
    public int IndexOf(string name)
    {
        var index = name.Length == 0 ? 0 : names.IndexOf(name);
        if (index >= 0)
            return index;
        if (reported.Add(name))
            Log.Error($"There is no sorting layer \"{name}\". There are: {string.Join(", ", names)}");
        return 0;
    }
}
