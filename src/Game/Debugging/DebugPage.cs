namespace Tavi.Debugging;

/// <summary>A page of the overlay. Its rows are made anew each time it is opened.</summary>
public sealed record DebugPage(string Name, Func<IEnumerable<DebugRow>> Rows);
