namespace Tavi.Drive;

/// <summary>What a player who acts at random has done last, and each fault once, with what led to it.</summary>
/// <param name="journey">Its errors are faults, too; none where everything goes wrong.</param>
/// <param name="memory">So many acts are told with a fault.</param>
sealed class Diary(Journey? journey = null, int memory = 12)
{
    readonly List<string> faults = [];
    readonly Queue<string> acts = [];
    readonly int errors = journey?.Errors.Count ?? 0;

    public bool IsClean => faults.Count == 0;

    public void Note(string act)
    {
        acts.Enqueue(act);
        if (acts.Count > memory)
            acts.Dequeue();
    }

    public void Fault(string what)
    {
        if (!faults.Exists(known => known.StartsWith(what, StringComparison.Ordinal)))
            faults.Add($"{what} after {string.Join(", ", acts)}");
    }

    /// <summary>All that did not add up.</summary>
    /// <param name="when">To find it again.</param>
    public IReadOnlyList<string> Tell(string when) =>
        [.. faults.Concat(journey?.Errors.Skip(errors) ?? []).Select(fault => $"{when}: {fault}")];
}
