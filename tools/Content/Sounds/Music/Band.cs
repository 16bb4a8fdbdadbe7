using Tavi.Content.Sounds.Recipes;
using Tavi.Content.Sounds.Synthesis;

namespace Tavi.Content.Sounds.Music;

/// <summary>Plays scores on the instruments from the recipes.</summary>
static class Band
{
    /// <summary>Nobody plays exactly on the beat: seconds to each side.</summary>
    const float Looseness = 0.005f;

    /// <summary>
    /// Decibels at which a part stands in the piece before its volume is set: parts are balanced by numbers, not by instruments.
    /// </summary>
    const double Level = -20;

    public static Tape Play(Score score)
    {
        var (dry, wet) = (new Tape(), new Tape());
        foreach (var part in score.Parts)
        {
            var played = Play(score, part);
            // What is struck is loud for a moment only, what is blown all the time: both moment and whole count.
            var gain = part.Volume * Loudness.Gain(Level - (Loudness.OfWhole(played) + Loudness.OfMoment(played)) / 2);
            var (left, right) = (gain * MathF.Min(1, 1 - part.Pan), gain * MathF.Min(1, 1 + part.Pan));
            dry.Add(played, 0, left, right);
            wet.Add(played, 0, left * part.Room, right * part.Room);
        }
        dry.Add(score.Room.Answer(wet), Tape.Samples(0.015), score.Room.Share, score.Room.Share);
        if (score.Loops)
            dry.Fold(Tape.Samples(score.Seconds(score.Beats)));
        return dry;
    }

    static Tape Play(Score score, Part part)
    {
        var dice = Dice.Named(score.Name + part.Name);
        var notes = part.Notes.Select(note =>
        {
            var start = score.Seconds(note.Beat);
            // Equal notes are played once and laid wherever they come: force and length go in steps that nobody hears.
            var force = MathF.Round(Math.Clamp(note.Force + Accent(note.Beat, score.Meter), 0.2f, 1) * 16) / 16;
            var held = part.IsDrum ? double.PositiveInfinity : Math.Round(score.Seconds(note.Beat + note.Beats) - start, 2);
            return (Sound: (note.Number, Force: force, Held: held),
                At: Tape.Samples(Math.Max(0, start + note.Delay + Looseness * dice.Next())),
                Gain: MathF.Pow(force / Player.Plain, 1.6f) * (1 + 0.06f * dice.Next()));
        }).ToArray();
        var tape = new Tape();
        foreach (var same in notes.GroupBy(static note => note.Sound))
        {
            var (number, force, held) = same.Key;
            var sound = Player.Play(part.Instrument, NoteName.Hertz(number), held, force);
            foreach (var (_, at, gain) in same)
                tape.Add(sound, at, gain, gain);
        }
        return tape;
    }

    /// <summary>The first beat of a bar leans, what stands between beats hides a little.</summary>
    static float Accent(double beat, Meter meter) => (beat % meter.Bar, beat % 1) switch
    {
        ( < 0.01, _) => 0.05f,
        (_, < 0.01) => 0,
        _ => -0.04f
    };
}
