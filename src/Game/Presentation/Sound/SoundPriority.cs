namespace Tavi.Presentation;

/// <summary>Who is heard when too much plays at once. Each is a channel of its own for short sounds.</summary>
public enum SoundPriority
{
    Highest = 0, High = 1, AboveNormal = 2, Normal = 3, BelowNormal = 4, Low = 5, Lowest = 6
}

public static class SoundPriorityExtension
{
    static readonly int[] Numbers = [0, 42, 84, 128, 170, 212, 255];

    /// <summary>The sound output's own number, 0 first and 255 last.</summary>
    public static int GetNumber(this SoundPriority priority) =>
        priority is >= SoundPriority.Highest and <= SoundPriority.Lowest ? Numbers[(int)priority] : 128;
}
