using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>One goal: how many are asked for, how many have arrived and how many are on their way.</summary>
public sealed class TargetInfo(int index)
{
    /// <summary>Where the goal's picture stands, to which collected things fly.</summary>
    public Vector2 SamplePosition { get; set; }

    public int Index { get; } = index;

    /// <summary>None for a goal that the stage does not have.</summary>
    public TargetType TargetType { get; set; }

    public int Max { get; set; }
    public int Count { get; set; }
    public int Reserved { get; set; }

    /// <summary>What is on its way counts as there.</summary>
    public bool IsMet => Count + Reserved >= Max;
}
