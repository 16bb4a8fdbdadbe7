using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>How many pieces of its colour something has gathered, how many it wants, and how many are on their way.</summary>
/// <param name="color">Of the six ordinary ones, from 0.</param>
/// <param name="priority">The lowest is served first.</param>
public sealed class ColorCharge(int color, int max, int priority)
{
    int current, expected;

    public PieceType PieceType { get; } = PieceType.Red + color;

    public int Priority { get; } = priority;

    /// <summary>Pieces that it still needs.</summary>
    public int Rest => Math.Max(0, max - current);

    public float Rate => max > 0 ? Math.Min(1, current / (float)max) : 1;

    public bool IsFull => current >= max;

    /// <summary>Wants more than what is on its way.</summary>
    public bool IsOpen => current + expected < max && !IsCovered();

    /// <summary>Something lies over it: it takes nothing.</summary>
    public Func<bool> IsCovered { get; init; } = static () => false;

    /// <summary>Pieces hop before they fly to it.</summary>
    public bool IsHopped { get; init; }

    /// <summary>Where the pieces fly to.</summary>
    public required Func<Vector2> Place { get; init; }

    /// <summary>One more has arrived.</summary>
    public required Action Charged { get; init; }

    public void Expect() => expected++;

    public void Arrive()
    {
        expected--;
        current++;
        Charged();
    }
}
