namespace Tavi.Drive;

/// <summary>What a player who acts at random has done last, and each fault once, with what led to it.</summary>
sealed class Diary
{
    const int LongestMemory = 12;

    readonly List<string> faults = [];
    readonly Queue<string> acts = [];

    public IReadOnlyList<string> Faults => faults;

    public void Note(string act)
    {
        acts.Enqueue(act);
        if (acts.Count > LongestMemory)
            acts.Dequeue();
    }

    public void Fault(string what)
    {
        if (!faults.Exists(known => known.StartsWith(what, StringComparison.Ordinal)))
            faults.Add($"{what} after {string.Join(", ", acts)}");
    }
}
