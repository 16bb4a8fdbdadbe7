namespace Tavi.Puzzle;

/// <summary>Switches of the whole board. Each is on while any owner holds it; an owner holds it once, however often it asks.</summary>
public sealed class PuzzleFlag
{
    public enum Type
    {
        Moving = 0, DisableMatch = 1, DisableTouch = 2, StopDropPiece = 3, StopNewDropPiece = 4, Shuffling = 5, DisableAnalyze = 6,
        DoingBlast = 7, Number = 8
    }

    readonly List<string>[] owners = [.. Enumerable.Range(0, (int)Type.Number).Select(_ => new List<string>())];

    public void Add(Type type, string name)
    {
        if (!owners[(int)type].Contains(name))
            owners[(int)type].Add(name);
    }

    public void Remove(Type type, string name) => owners[(int)type].Remove(name);

    /// <summary>Whether anybody holds it, or anybody but one.</summary>
    public bool Check(Type type, string? exclusionName = null)
    {
        foreach (var owner in owners[(int)type])
            if (owner != exclusionName)
                return true;
        return false;
    }

    /// <summary>All that are held, and by whom; nothing when none is.</summary>
    public override string ToString() => string.Join(", ", owners.Select(static (names, i) => (Type: (Type)i, Names: names))
        .Where(static flag => flag.Names.Count > 0).Select(static flag => $"{flag.Type} by {string.Join(" and ", flag.Names)}"));
}
