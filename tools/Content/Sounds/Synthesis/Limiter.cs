namespace Tavi.Content.Sounds.Synthesis;

/// <summary>Holds peaks below a ceiling by turning the sound down softly just before they come.</summary>
static class Limiter
{
    /// <summary>Samples on each side of a peak.</summary>
    const int Reach = 220;

    /// <param name="ring">The sound runs in a ring: what its end needs, its beginning feels.</param>
    public static void Apply(Tape sound, float ceiling, bool ring)
    {
        var length = sound.Length;
        if (Loudness.Peak(sound) <= ceiling)
            return;
        // Each place takes the least gain that its neighbourhood needs, then the mean of those: low enough everywhere, without a corner.
        var least = new float[length];
        Array.Fill(least, 1);
        for (var i = 0; i < length; i++)
        {
            var peak = Math.Max(Math.Abs(sound.Left[i]), Math.Abs(sound.Right[i]));
            for (var n = i - Reach; peak > ceiling && n <= i + Reach; n++)
                least[Place(n)] = Math.Min(least[Place(n)], ceiling / peak);
        }
        var sum = 0.0;
        for (var n = -Reach; n < Reach; n++)
            sum += least[Place(n)];
        for (var i = 0; i < length; i++)
        {
            sum += least[Place(i + Reach)];
            var gain = (float)(sum / (2 * Reach + 1));
            sound.Left[i] *= gain;
            sound.Right[i] *= gain;
            sum -= least[Place(i - Reach)];
        }

        // What lies outside feels what the edge does.
        int Place(int n) => ring ? (n % length + length) % length : Math.Clamp(n, 0, length - 1);
    }
}
