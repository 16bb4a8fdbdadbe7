namespace Tavi.Content.Tables;

/// <summary>A row as a person has written it, by the names of its columns.</summary>
sealed record SourceRow(int Line, IReadOnlyDictionary<string, string> Words)
{
    /// <summary>The row's value as the game will read it; none while the row is not sound.</summary>
    public object? Record { get; set; }
}
