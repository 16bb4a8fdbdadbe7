/*
 * Holds what carries over from bar to bar for one part: its loudness marks and the notes that
 * still sound. ScoreReader calls Read for each bar in the order of the piece, Rest for a section
 * without the part, and Finish once at the end. Notes are first stored with the force of their
 * stroke alone; Finish multiplies in the loudness.
 */
using Tavi.Content.Sounds.Recipes;

namespace Tavi.Content.Sounds.Music;

/// <summary>Turns the signs of one part into notes, bar after bar.</summary>
sealed class PartReader(Score score, Part part, List<Mistake> mistakes)
{
    /// <summary>
    /// Factors on the loudness of the moment: a loud X at mf gives 1.3 * 0.7 = 0.91.
    /// </summary>
    static readonly Dictionary<string, float> Hits = new() { ["o"] = 0.6f, ["x"] = 1, ["X"] = 1.3f };

    readonly Dynamics dynamics = new();
    /// <summary>
    /// The bar being read, so that mistakes can name its place. Read sets it before anything can
    /// call Wrong.
    /// </summary>
    Bar? last;

    /// <summary>How many of the last notes still sound and can be lengthened.</summary>
    int sounding;

    public void Read(Bar bar, double beat, ChordLine chords)
    {
        last = bar;
        // A bar that cannot be shared out throws from here to the caller; a mistake in a single
        // sign is caught by Try.
        foreach (var (sign, at, beats) in BarReader.Read(bar, score.Meter, IsTimeless))
            RecipeText.Try(mistakes, () => Read(sign, beat + at, beats, chords));
    }

    /// <summary>The part is silent for a section.</summary>
    public void Rest() => sounding = 0;

    public void Finish()
    {
        if (dynamics.IsOnTheWay)
            mistakes.AddRange(Wrong("A way to another loudness never arrives. Write where it leads: p < f.").Mistakes);
        // Only now are all marks known, and a way needs the mark it leads to. From p (0.47) to f
        // (0.82) over four beats, a note in the middle gets 0.645.
        for (var i = 0; i < part.Notes.Count; i++)
            part.Notes[i] = part.Notes[i] with { Force = part.Notes[i].Force * dynamics.At(part.Notes[i].Beat) };
    }

    static bool IsTimeless(string sign) => sign is "<" or ">" || Dynamics.Marks.ContainsKey(sign);

    void Read(string sign, double beat, double beats, ChordLine chords)
    {
        if (sign is "<" or ">")
            dynamics.Begin(beat, sign == "<" ? 1 : -1);
        else if (Dynamics.Marks.TryGetValue(sign, out var mark))
        {
            // The mark is entered even when its direction is wrong, so the way counts as ended and
            // Finish does not complain again.
            if (!dynamics.Mark(beat, mark))
                throw Wrong($"The way to {sign} was announced in the other direction. Turn < or > round.");
        }
        else if (sign == ".")
            sounding = 0;
        else if (sign == "-")
            Lengthen(beats);
        else if (part.IsDrum)
            Begin(beat, beats, [0], Hits.TryGetValue(sign, out var hit)
                ? hit
                : throw Wrong($"\"{sign}\" is no beat for {part.Name}. Write x, a loud X or a soft o."));
        else
            Begin(beat, beats, sign == "*"
                ? [.. ChordAt(beat, chords).Tones(part.From)]
                : Array.ConvertAll(sign.Split('+'), name => Number(name, beat, chords)), 1);
    }

    void Lengthen(double beats)
    {
        if (sounding == 0)
            throw Wrong($"Nothing sounds that - could lengthen. Write a note, or . for silence.");
        // The notes begun together are the last in the list, so a chord of three grows as a whole.
        // This also works across a bar line.
        for (var i = part.Notes.Count - sounding; i < part.Notes.Count; i++)
            part.Notes[i] = part.Notes[i] with { Beats = part.Notes[i].Beats + beats };
    }

    /// <summary>
    /// The order of the numbers is the order of the strum: at 0.02 seconds, three tones are delayed
    /// by 0, 0.02 and 0.04.
    /// </summary>
    void Begin(double beat, double beats, int[] numbers, float force)
    {
        sounding = numbers.Length;
        for (var i = 0; i < numbers.Length; i++)
            part.Notes.Add(new Note(beat, beats, numbers[i], force, i * part.Strum));
    }

    int Number(string name, double beat, ChordLine chords)
    {
        // A bare number from 1 to 24 is a degree of the chord and skips the check against the key.
        if (int.TryParse(name, out var degree) && degree is > 0 and < 25)
            return ChordAt(beat, chords).Degree(degree, part.From, score.Key);
        var isForeign = name.EndsWith('!');
        if (!NoteName.TryRead(name.TrimEnd('!'), out var number))
            throw Wrong($"\"{name}\" is no note. Write a letter and its octave (C5, F#4), or the chord's 1, 3, 5, 8.");
        // Equal means wrong both ways: at home but marked with "!", or foreign without it.
        if (score.Key.Has(number) == isForeign)
            throw Wrong(isForeign
                ? $"{name} is at home in {score.Key.Name}. Take the ! away."
                : $"{name} is not at home in {score.Key.Name}. Write {name}! if it is meant.");
        return number;
    }

    RecipeException Wrong(string text) => last!.Wrong(text);

    Chord ChordAt(double beat, ChordLine chords)
        => chords.At(beat) ?? throw Wrong("There is no chord here. Add a line of chords to the section.");
}
