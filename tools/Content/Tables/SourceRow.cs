using System.Collections.Immutable;

namespace Tavi.Content.Tables;

/// <summary>A row as a person has written it, by the names of its columns.</summary>
sealed record SourceRow(int Line, IReadOnlyDictionary<string, string> Words)
{
    /// <summary>Where values stand that a line above has given to several rows.</summary>
    public IReadOnlyDictionary<string, int> Places { get; init; } = ImmutableDictionary<string, int>.Empty;

    /// <summary>The scene that has made it; none for a row of the table's own file.</summary>
    public string? File { get; init; }

    public int LineOf(string column) => Places.GetValueOrDefault(column, Line);

    /// <summary>The row's value as the game will read it; none while the row is not sound.</summary>
    public object? Record { get; set; }
}
