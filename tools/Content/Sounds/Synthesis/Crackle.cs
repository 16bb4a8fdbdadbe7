namespace Tavi.Content.Sounds.Synthesis;

/// <summary>Grains that fall at random: gravel, crumbs, paper, embers. Each is a short knock of its own strength.</summary>
/// <param name="density">Grains a second.</param>
sealed class Crackle(float density) : Source
{
    const float GrainSeconds = 0.0015f;

    public override bool HasPitch => false;

    public override void Fill(Span<float> sound, ReadOnlySpan<float> hertz, double decay, Dice dice)
    {
        var grain = 1f;
        var fade = MathF.Exp(-1 / (GrainSeconds * Tape.Rate));
        foreach (ref var sample in sound)
        {
            if ((dice.Next() + 1) / 2 < density / Tape.Rate)
                grain = 0.4f + 0.6f * MathF.Abs(dice.Next());
            sample = grain * dice.Next();
            grain *= fade;
        }
    }
}
