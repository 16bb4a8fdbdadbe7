namespace Tavi.MasterData;

/// <summary>
/// An enumeration that stands in the table as a word: its member's own name or, if words are given, the one at the member's place.
/// </summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class WordsAttribute(params string[] words) : Attribute
{
    public string[] Words { get; } = words;

    /// <summary>The value that any other word stands for.</summary>
    public int Otherwise { get; init; }
}
