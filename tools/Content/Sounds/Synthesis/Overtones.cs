namespace Tavi.Content.Sounds.Synthesis;

/// <summary>A steady tone made of its overtones, as blown and bowed things sound.</summary>
/// <param name="levels">Loudness of the first, second, third … overtone.</param>
sealed class Overtones(float[] levels) : Source
{
    public override void Fill(Span<float> sound, ReadOnlySpan<float> hertz, double decay, Dice dice)
    {
        var phase = 0f;
        for (var i = 0; i < sound.Length; i++)
        {
            var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
            // Clenshaw's sum: all overtones from one sine. Those above hearing are left out.
            var count = Math.Min(levels.Length, (int)(16000 / hertz[i]));
            float next = 0, afterNext = 0;
            for (var n = count - 1; n >= 0; n--)
                (next, afterNext) = (levels[n] + 2 * cosine * next - afterNext, next);
            sound[i] = next * sine;
            phase += hertz[i] / Tape.Rate;
            phase -= MathF.Floor(phase);
        }
    }
}
