using System.Numerics;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>
/// What flies off something that is hit: the pictures of its pack, by number, each with the direction in degrees in which it sets out.
/// </summary>
public sealed record Fragments(int[] Sprites, float[] Directions)
{
    /// <summary>Degrees over which each direction scatters.</summary>
    public float Range { get; init; } = 60;

    /// <summary>How fast they are thrown; light ones have a <see cref="Distance"/> instead.</summary>
    public float Speed { get; init; }

    /// <summary>How far light fragments come, which do not fall.</summary>
    public float Distance { get; init; }

    /// <summary>Seconds until they have faded.</summary>
    public float Time { get; init; } = 2;

    /// <summary>How far from the middle they begin.</summary>
    public float Offset { get; init; }

    /// <param name="first">Added to the numbers, where a pack holds the same pictures several times.</param>
    public void Throw(PuzzleEffectManager effects, SpritePackObject? pack, Vector2 position, int first = 0)
    {
        for (var i = 0; i < Sprites.Length; i++)
        {
            if (pack?.Get(first + Sprites[i]) is not { } sprite)
                continue;
            var (sin, cos) = MathF.SinCos(Directions[i] * MathF.PI / 180);
            var start = position + new Vector2(cos, sin) * Offset;
            if (Speed > 0)
                effects.DebrisPool.Get().Show(start, sprite, Directions[i], Range, Speed, Time);
            else
                effects.LawnDebrisPool.Get().Show(start, sprite, Directions[i], Range, Distance, Time);
        }
    }
}
