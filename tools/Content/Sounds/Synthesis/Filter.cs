namespace Tavi.Content.Sounds.Synthesis;

enum FilterKind
{
    Low, High, Band
}

/// <summary>Lets through what lies below, above or around a height that may move.</summary>
static class Filter
{
    const int Steady = 32;

    /// <param name="sharpness">0.7 is plain; from 2 on the height itself begins to sing.</param>
    /// <param name="moving">Samples until the height has reached its last stop.</param>
    public static void Apply(Span<float> sound, FilterKind kind, Glide hertz, float sharpness, int moving)
    {
        float one = 0, two = 0, g = 0, a = 0;
        var damping = 1 / sharpness;
        for (var i = 0; i < sound.Length; i++)
        {
            if (i % Steady == 0)
            {
                g = MathF.Tan(MathF.PI * Math.Clamp(hertz.At((float)i / moving), 10, 0.45f * Tape.Rate) / Tape.Rate);
                a = 1 / (1 + g * (g + damping));
            }
            var rest = sound[i] - two;
            var band = a * (one + g * rest);
            var low = two + g * band;
            one = 2 * band - one;
            two = 2 * low - two;
            sound[i] = kind switch
            {
                FilterKind.Low => low,
                FilterKind.Band => damping * band,
                _ => sound[i] - damping * band - low
            };
        }
    }
}
