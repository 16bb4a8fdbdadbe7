/*
 * Holds a root and the half-tones above it that belong to a key, and answers whether a note is
 * among them. PartReader uses this to question foreign notes, Chord to fill in missing degrees.
 */
using Tavi.Content.Sounds.Recipes;

namespace Tavi.Content.Sounds.Music;

/// <summary>The tones at home in a piece.</summary>
sealed record MusicKey(string Name, int Root, int[] Steps)
{
    /// <summary>
    /// Every note is at home here, so none needs a "!".
    /// </summary>
    public static readonly MusicKey None = new("no key", 0, [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]);

    static readonly Dictionary<string, int[]> Scales = new()
    {
        ["major"] = [0, 2, 4, 5, 7, 9, 11],
        // With its raised seventh, which leads home.
        ["minor"] = [0, 2, 3, 5, 7, 8, 10, 11],
        ["dorian"] = [0, 2, 3, 5, 7, 9, 10]
    };

    /// <summary>Reads "G major".</summary>
    public static MusicKey? Read(ReadOnlySpan<string> words)
        => words is [var root, var scale] && NoteName.TryReadTone(root, out var tone, out var letters)
            && letters == root.Length && Scales.TryGetValue(scale, out var steps)
            ? new($"{root} {scale}", (tone + 12) % 12, steps)
            : null;

    /// <summary>
    /// In G major, F#4 is 66: (66 - 7 + 12) % 12 is 11, the last step.
    /// </summary>
    public bool Has(int note) => Steps.Contains((note - Root + 12) % 12);
}
