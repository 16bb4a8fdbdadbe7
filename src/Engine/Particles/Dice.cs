namespace Tavi.Engine;

/// <summary>Chance for what is only seen. It always falls the same way in the same run.</summary>
sealed class Dice
{
    const uint Start = 0x9E3779B9;

    uint state = Start;

    /// <summary>Falls from now on as it always does after this seed.</summary>
    public void Restart(int seed)
    {
        state = (uint)seed * 2654435761 ^ Start;
        if (state == 0)
            state = Start;
    }

    /// <summary>From 0 up to 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) * (1f / (1 << 24));
    }

    public float Between(System.Numerics.Vector2 range) => range.X + (range.Y - range.X) * Next();
}
