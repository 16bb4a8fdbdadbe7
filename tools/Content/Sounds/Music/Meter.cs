using System.Numerics;

namespace Tavi.Content.Sounds.Music;

/// <summary>How many beats fill a bar, and which note is a beat.</summary>
readonly record struct Meter(int Beats, int Note)
{
    /// <summary>The length of a bar in quarter notes.</summary>
    public double Bar => Beats * 4.0 / Note;

    /// <summary>So many equal steps make sense in a bar: the whole, its beats, their halves and quarters, or groups of beats.</summary>
    public bool Takes(int steps) => steps == 1 || Beats % steps == 0 || steps % Beats == 0 && BitOperations.IsPow2(steps / Beats);

    public override string ToString() => $"{Beats}/{Note}";
}
