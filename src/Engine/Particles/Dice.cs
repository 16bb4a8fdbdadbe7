namespace Tavi.Engine;

/// <summary>Chance for what is only seen. It always falls the same way in the same run.</summary>
sealed class Dice
{
    uint state = 0x9E3779B9;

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
