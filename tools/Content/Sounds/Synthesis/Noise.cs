/*
 * Draws each sample from the dice; hertz and decay play no part, hence HasPitch is false.
 */
namespace Tavi.Content.Sounds.Synthesis;

/// <summary>Hiss with all heights alike.</summary>
sealed class Noise : Source
{
    public override bool HasPitch => false;

    public override void Fill(Span<float> sound, ReadOnlySpan<float> hertz, double decay, Dice dice)
    {
        foreach (ref var sample in sound)
            sample = dice.Next();
    }
}
