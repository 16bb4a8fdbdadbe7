namespace Tavi.Content.Sounds.Synthesis;

enum WaveShape
{
    Sine, Triangle, Saw, Square
}

/// <summary>The four plain waves, their corners rounded so that high notes stay clean.</summary>
sealed class Wave(WaveShape shape) : Source
{
    public override void Fill(Span<float> sound, ReadOnlySpan<float> hertz, double decay, Dice dice)
    {
        // Waves of one layer that start together would stand still against each other.
        var phase = shape is WaveShape.Sine ? 0 : (dice.Next() + 1) / 2;
        for (var i = 0; i < sound.Length; i++)
        {
            var step = hertz[i] / Tape.Rate;
            sound[i] = shape switch
            {
                WaveShape.Sine => MathF.Sin(phase * MathF.Tau),
                WaveShape.Saw => 2 * phase - 1 - Corner(phase, step),
                WaveShape.Square => Square(phase, step),
                _ => 4 * MathF.Abs(phase - 0.5f) - 1
            };
            phase += step;
            phase -= MathF.Floor(phase);
        }
    }

    static float Square(float phase, float step)
        => (phase < 0.5f ? 1 : -1) + Corner(phase, step) - Corner(phase < 0.5f ? phase + 0.5f : phase - 0.5f, step);

    /// <summary>Rounds the jump at the wave's beginning over one sample on each side.</summary>
    static float Corner(float phase, float step)
    {
        if (phase < step)
        {
            var t = phase / step;
            return t + t - t * t - 1;
        }
        if (phase > 1 - step)
        {
            var t = (phase - 1) / step;
            return t * t + t + t + 1;
        }
        return 0;
    }
}
