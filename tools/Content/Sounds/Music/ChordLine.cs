/*
 * Reads the line of chords of one section when the section is laid into the piece, and tells which
 * chord holds at a beat. A line shorter than its section begins again.
 */
namespace Tavi.Content.Sounds.Music;

/// <summary>The chords of a section, by the beat.</summary>
sealed class ChordLine
{
    readonly List<(double Beat, Chord Chord)> chords = [];
    readonly double length, start;

    public ChordLine(Score score, Section section, List<Mistake> mistakes)
    {
        start = score.Beats;
        if (!section.Lines.TryGetValue(Section.Chords, out var bars))
            return;
        length = bars.Count * score.Meter.Bar;
        for (var i = 0; i < bars.Count; i++)
            foreach (var (sign, beat, _) in BarReader.Read(bars[i], score.Meter, static _ => false))
                if (Chord.Read(sign) is { } chord)
                    chords.Add((i * score.Meter.Bar + beat, chord));
                else if (sign != "-")
                    mistakes.AddRange(
                        bars[i].Wrong(
                            $"\"{sign}\" is no chord. Write its root and its kind: C, Am, G7, Dsus4, C/E. Kinds: "
                                + $"{string.Join(' ', Chord.KindNames)}.").Mistakes);
    }

    /// <param name="beat">From the beginning of the piece.</param>
    public Chord? At(double beat)
    {
        // The small addition keeps rounding from falling just before a chord. With start 16 and
        // length 8, beat 25 looks at beat 1.
        var here = length > 0 ? (beat - start + 1e-6) % length : 0;
        // Entries stand in order of beats, so a "-" leaves the chord before it. Finding none gives
        // an empty entry, thus null.
        return chords.FindLast(entry => entry.Beat <= here).Chord;
    }
}
