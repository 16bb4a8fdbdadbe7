namespace Tavi.Content.Sounds.Synthesis;

/// <summary>A body that rings when it is struck. What it is made of shows in its partial tones and in how fast the high ones die.</summary>
sealed class Struck : Source
{
    /// <summary>
    /// Partials as multiples of the note, their levels, and how much faster high ones die (0 all alike, 1 in proportion).
    /// </summary>
    sealed record Material(float[] Partials, float[] Levels, float Damping);

    static readonly Dictionary<string, Material> Materials = new()
    {
        ["wood"] = new([1, 2.57f, 4.42f, 6.7f], [1, 0.45f, 0.22f, 0.1f], 1.2f),
        ["rosewood"] = new([1, 3.98f, 9.9f], [1, 0.2f, 0.05f], 1.1f),
        ["glass"] = new([1, 2.32f, 4.25f, 6.63f], [1, 0.5f, 0.28f, 0.14f], 0.55f),
        ["metal"] = new([1, 2.76f, 5.4f, 8.93f], [1, 0.5f, 0.25f, 0.1f], 0.5f),
        ["bell"] = new([0.5f, 1, 1.19f, 1.5f, 2, 2.51f, 3.01f, 4.17f], [0.25f, 1, 0.35f, 0.2f, 0.5f, 0.18f, 0.14f, 0.08f], 0.8f),
        ["stone"] = new([1, 1.73f, 2.91f, 3.62f, 5.13f], [1, 0.7f, 0.5f, 0.3f, 0.2f], 0.9f),
        ["clay"] = new([1, 1.52f, 2.44f, 3.9f], [1, 0.5f, 0.3f, 0.1f], 1.1f),
        ["skin"] = new([1, 1.59f, 2.14f, 2.3f, 2.65f, 2.92f], [1, 0.55f, 0.35f, 0.25f, 0.2f, 0.12f], 1.2f)
    };

    readonly Material material;

    Struck(Material material) => this.material = material;

    public static IEnumerable<string> Names => Materials.Keys;

    public override bool DiesAway => true;

    public static Struck Of(string name) => new(Materials[name]);

    public override void Fill(Span<float> sound, ReadOnlySpan<float> hertz, double decay, Dice dice)
    {
        for (var n = 0; n < material.Partials.Length; n++)
        {
            var partial = material.Partials[n];
            var seconds = decay / Math.Pow(Math.Max(1, partial), material.Damping);
            var fade = (float)Math.Pow(0.001, 1 / (seconds * Tape.Rate));
            var level = material.Levels[n];
            var phase = 0f;
            for (var i = 0; i < sound.Length && level > 1e-5f; i++)
            {
                var step = hertz[i] * partial / Tape.Rate;
                if (step < 0.4f)
                    sound[i] += level * MathF.Sin(phase * MathF.Tau);
                level *= fade;
                phase += step;
                phase -= MathF.Floor(phase);
            }
        }
    }
}
