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
        // Each place takes the least gain that its neighbourhood needs, then the mean of those: low enough everywhere, without a corner.
        var least = new float[length];
        Array.Fill(least, 1);
        for (var i = 0; i < length; i++)
        {
            var peak = Math.Max(Math.Abs(sound.Left[i]), Math.Abs(sound.Right[i]));
            for (var n = i - Reach; peak > ceiling && n <= i + Reach; n++)
                if (Place(n) is var at and >= 0)
                    least[at] = Math.Min(least[at], ceiling / peak);
        }
        var sum = 0.0;
        for (var n = -Reach; n < Reach; n++)
            sum += At(n);
        for (var i = 0; i < length; i++)
        {
            sum += At(i + Reach);
            var gain = (float)(sum / (2 * Reach + 1));
            sound.Left[i] *= gain;
            sound.Right[i] *= gain;
            sum -= At(i - Reach);
        }

        int Place(int n) => n >= 0 && n < length ? n : ring ? (n % length + length) % length : -1;

        float At(int n) => Place(n) is var at and >= 0 ? least[at] : 1;
    }
}
