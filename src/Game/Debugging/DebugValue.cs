namespace Tavi.Debugging;

/// <summary>A number to step through, from 0 on; each step holds at once.</summary>
public sealed record DebugValue(string Name, float Most, Func<float> Get, Action<float> Set) : DebugRow(Name)
{
    public float Step { get; init; } = 1;

    /// <summary>What stands for each number; none for the number itself.</summary>
    public IReadOnlyList<string> Words { get; init; } = [];
}
