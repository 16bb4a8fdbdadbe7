namespace Tavi.Content.Sounds.Synthesis;

/// <summary>How loudness comes and goes, in seconds.</summary>
/// <param name="Attack">Until the sound is full.</param>
/// <param name="Decay">From there until it can no longer be heard; null when it stays.</param>
/// <param name="Sustain">The level at which the decay stops while the note is held.</param>
/// <param name="Release">From the end of the note until silence.</param>
readonly record struct Envelope(double Attack, double? Decay, float Sustain, double Release)
{
    /// <param name="held">Seconds for which the note is held; infinite when it rings until it dies.</param>
    public int Length(double held)
    {
        var dies = Decay is { } decay && Sustain == 0 ? Attack + decay : double.PositiveInfinity;
        return Tape.Samples(Math.Min(dies, held + Release));
    }

    public void Apply(Span<float> sound, double held, bool diesAway)
    {
        var attack = Math.Max(1, Tape.Samples(Attack));
        var fade = Decay is { } decay && !diesAway ? MathF.Pow(0.001f, 1 / (float)(decay * Tape.Rate)) : 1;
        var end = held * Tape.Rate;
        var release = Math.Max(1, Release * Tape.Rate);
        var level = 1f;
        for (var i = 0; i < sound.Length; i++)
        {
            var gain = level;
            if (i < attack)
            {
                var rise = (float)i / attack;
                gain = rise * rise * (3 - 2 * rise);
            }
            else
                level = Sustain + (level - Sustain) * fade;
            if (i > end)
            {
                var left = Math.Max(0, 1 - (float)((i - end) / release));
                gain *= left * left;
            }
            sound[i] *= gain;
        }
        // Whatever is left at the very end goes out without a click.
        var last = Math.Min(sound.Length, Tape.Samples(0.004));
        for (var i = 0; i < last; i++)
            sound[^(i + 1)] *= (float)i / last;
    }
}
