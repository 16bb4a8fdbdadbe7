using Tavi.Content.Sounds.Recipes;

namespace Tavi.Content.Sounds.Music;

/// <summary>A chord by its name, as on a song sheet: G, Em7, Cmaj7, Dsus4, F#dim, C/E.</summary>
sealed class Chord
{
    /// <summary>Half-tones above the root.</summary>
    static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10], ["maj7"] = [0, 4, 7, 11], ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9], ["sus4"] = [0, 5, 7], ["sus2"] = [0, 2, 7], ["7sus4"] = [0, 5, 7, 10], ["add9"] = [0, 2, 4, 7],
        ["madd9"] = [0, 2, 3, 7], ["9"] = [0, 2, 4, 7, 10], ["maj9"] = [0, 2, 4, 7, 11], ["m9"] = [0, 2, 3, 7, 10], ["dim"] = [0, 3, 6],
        ["dim7"] = [0, 3, 6, 9], ["m7b5"] = [0, 3, 6, 10], ["aug"] = [0, 4, 8], ["7b9"] = [0, 1, 4, 7, 10], ["5"] = [0, 7]
    };

    readonly int root, bass;
    readonly int[] tones;

    Chord(int root, int bass, int[] tones) => (this.root, this.bass, this.tones) = (root, bass, tones);

    public static IEnumerable<string> KindNames => Kinds.Keys;

    public static Chord? Read(string name)
    {
        var parts = name.Split('/');
        if (parts.Length > 2 || !NoteName.TryReadTone(parts[0], out var root, out var letters)
            || !Kinds.TryGetValue(parts[0][letters..], out var tones))
            return null;
        var bass = root;
        return parts.Length == 1 || NoteName.TryReadTone(parts[1], out bass, out letters) && letters == parts[1].Length
            ? new Chord((root + 12) % 12, (bass + 12) % 12, tones)
            : null;
    }

    /// <summary>All tones, close together from the given note up: neighbouring chords keep what they share.</summary>
    public IEnumerable<int> Tones(int from) => tones.Select(tone => Above(from, root + tone)).Order();

    /// <summary>
    /// The note at a distance from the root, counted as musicians do: 1 the bass, 3 the third, 5 the fifth, 8 the octave, 10 the third
    /// above it. What the chord does not have comes from the key.
    /// </summary>
    public int Degree(int degree, int from, MusicKey key)
    {
        if (degree == 1)
            return Above(from, bass);
        int[] near = ((degree - 1) % 7) switch
        {
            0 => [0],
            1 => [2, 1],
            2 => [4, 3, 5, 2],
            3 => [5, 6],
            4 => [7, 6, 8],
            5 => [9, 8],
            _ => [10, 11, 9]
        };
        var tone = near.Where(tones.Contains).Concat(near.Where(step => key.Has(root + step))).Append(near[0]).First();
        return Above(from, root) + tone + (degree - 1) / 7 * 12;
    }

    static int Above(int from, int tone) => from + ((tone - from) % 12 + 12) % 12;
}
