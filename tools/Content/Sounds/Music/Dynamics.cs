namespace Tavi.Content.Sounds.Music;

/// <summary>How loud a part plays as the piece goes on: marks, and ways from one to the next.</summary>
sealed class Dynamics
{
    public static readonly Dictionary<string, float> Marks = new()
    {
        ["pp"] = 0.36f, ["p"] = 0.47f, ["mp"] = 0.58f, ["mf"] = 0.7f, ["f"] = 0.82f, ["ff"] = 0.94f
    };

    readonly List<(double Beat, float Force, int Way)> marks = [(0, Marks["mf"], 0)];

    /// <summary>A way has begun that no mark has ended.</summary>
    public bool IsOnTheWay => marks[^1].Way != 0;

    /// <summary>False when the way that led here went in the other direction.</summary>
    public bool Mark(double beat, float force)
    {
        var (_, before, way) = marks[^1];
        marks.Add((beat, force, 0));
        return way == 0 || Math.Sign(force - before) == way;
    }

    /// <param name="way">1 louder, -1 softer.</param>
    public void Begin(double beat, int way) => marks.Add((beat, marks[^1].Force, way));

    public float At(double beat)
    {
        var now = marks.FindLastIndex(mark => mark.Beat <= beat + 1e-6);
        var (from, force, way) = marks[now];
        if (way == 0 || now + 1 == marks.Count)
            return force;
        var (to, next, _) = marks[now + 1];
        return force + (next - force) * (float)((beat - from) / (to - from));
    }
}
