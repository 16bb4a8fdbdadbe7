namespace Tavi.Content.Sounds.Synthesis;

/// <summary>Chance that falls the same way on every machine: each name has its own.</summary>
struct Dice(uint seed)
{
    uint state = seed * 2654435761 | 1;

    public static Dice Named(string name)
    {
        var hash = 2166136261;
        foreach (var letter in name)
            hash = (hash ^ letter) * 16777619;
        return new Dice(hash);
    }

    /// <summary>From -1 to 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (int)state * (1 / 2147483648f);
    }
}
