namespace Tavi.Engine;

/// <summary>A line of a content file, cut into words, with the lines that stand further in below it.</summary>
/// <param name="Number">Counted from 1.</param>
public sealed record ContentLine(int Number, IReadOnlyList<string> Words, List<ContentLine> Below)
{
    public string First => Words[0];

    /// <summary>Cuts "Name=value" in two. False for any other word.</summary>
    public static bool TrySplit(string word, out string name, out string value)
    {
        var at = word.IndexOf('=');
        (name, value) = at > 0 ? (word[..at], word[(at + 1)..]) : ("", "");
        return at > 0 && (char.IsLetter(word[0]) || word[0] == '_') && name.All(static c => char.IsLetterOrDigit(c) || c is '_' or '.');
    }
}
