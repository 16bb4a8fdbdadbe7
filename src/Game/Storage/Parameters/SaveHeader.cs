namespace Tavi.Storage;

/// <summary>Which form the document has and how often the state has been saved.</summary>
public sealed class SaveHeader
{
    /// <summary>The only form that is read.</summary>
    public const int CurrentVersion = 3;

    const int MostHandovers = 50;

    [Saved] public int Version { get; private set; } = CurrentVersion;

    /// <summary>Grows with every save; the cloud copy is compared by it.</summary>
    [Saved] public int SaveCount { get; set; }

    /// <summary>When that was last, by the device's clock in UTC; earlier versions do not tell.</summary>
    [Saved(IsOptional = true)] public DateTime? SavedAt { get; set; }

    /// <summary>The steps of progress that have led here, the latest last: <see cref="SaveHistory"/>. Earlier versions know none.</summary>
    [Saved(IsOptional = true)] public List<uint>? History { get; set; }

    /// <summary>
    /// The steps with which the progress has gone from one device to the next. One of these may come back for which that was the latest.
    /// </summary>
    [Saved(IsOptional = true)] public List<uint>? Handovers { get; set; }

    /// <summary>What belonged to the progress whose place this one has taken, until the log tells of it.</summary>
    [Saved(IsOptional = true)] public Belongings? Replaced { get; set; }

    /// <summary>0 for a new game.</summary>
    public uint LatestStep => History is [.., var latest] ? latest : 0;

    public bool Knows(uint step) => step == 0 || History?.Contains(step) == true || Handovers?.Contains(step) == true;

    /// <summary>Another device goes on from that step, or the player has decided against it.</summary>
    public void NoteHandover(uint step) => Handovers = [.. (Handovers ?? []).Except([step]).TakeLast(MostHandovers - 1), step];

    /// <summary>What the state had when that was last looked at; none for a new game.</summary>
    public uint? Stand { get; set; }
}
