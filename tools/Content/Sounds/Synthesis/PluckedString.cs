namespace Tavi.Content.Sounds.Synthesis;

/// <summary>A string that is plucked: a short wave runs round a delay as long as one swing and loses its edges on the way.</summary>
/// <param name="brightness">0 a soft thumb on nylon, 1 a nail on steel.</param>
sealed class PluckedString(float brightness) : Source
{
    /// <summary>Where the finger plucks, as a share of the string; the tones that rest there stay silent.</summary>
    const double Place = 0.17;

    public override bool DiesAway => true;

    public override void Fill(Span<float> sound, ReadOnlySpan<float> hertz, double decay, Dice dice)
    {
        var swing = Tape.Rate / (double)hertz[0];
        var softness = 0.5f - 0.42f * brightness;
        var loss = (float)Math.Pow(0.001, swing / Tape.Rate / decay);
        // The delay is a whole number of samples; an all-pass stands in for the rest, so that the string is in tune.
        var length = (int)(swing - softness - 0.2);
        var rest = (float)(swing - softness - length);
        var tuning = (1 - rest) / (1 + rest);

        var delay = Pluck(length, dice);
        float before = 0, tunedIn = 0, tuned = 0;
        for (int i = 0, at = 0; i < sound.Length; i++, at = at + 1 == length ? 0 : at + 1)
        {
            var now = delay[at];
            sound[i] = now;
            var soft = loss * (now + softness * (before - now));
            before = now;
            tuned = tuning * (soft - tuned) + tunedIn;
            tunedIn = soft;
            delay[at] = tuned;
        }
    }

    float[] Pluck(int length, Dice dice)
    {
        var wave = new float[length];
        var soft = 0f;
        var edge = 0.12f + 0.7f * brightness;
        // Twice round, so that the wave closes without a step.
        for (var i = 0; i < length * 2; i++)
        {
            soft += edge * (Shape((double)(i % length) / length) + 0.25f * dice.Next() * brightness - soft);
            wave[i % length] = soft;
        }
        var mean = wave.Average();
        for (var i = 0; i < length; i++)
            wave[i] -= mean;
        return wave;
    }

    static float Shape(double at) => (float)(at < Place ? at / Place : (1 - at) / (1 - Place)) * 2 - 1 + (at < Place ? 0.6f : -0.2f);
}
