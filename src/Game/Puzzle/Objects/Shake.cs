/*
 * Swings an object out from its local origin and back; Step advances the struct's own state, so
 * call it on a stored variable, not a copy.
 */
using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>Two swings along a line, the second a little shorter; the object ends where it stood.</summary>
struct Shake
{
    readonly Vector2 direction;
    readonly float swingTime;
    int swingsLeft;
    float time;

    public Shake(Vector2 direction, float power, float seconds)
    {
        // Normalizing a zero vector would give NaN.
        this.direction = direction == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(direction) * power;
        (swingTime, swingsLeft) = (seconds / 2, 2);
    }

    public void Step(Transform thing, float seconds)
    {
        if (swingsLeft == 0)
            return;
        time += seconds;
        var progress = Math.Min(1, time / swingTime);
        // Peaks are about 1.10, then 0.69 times power; the explicit 0 ends each swing exactly at
        // the origin.
        thing.LocalPosition = new Vector3(direction * (MathF.Log(swingsLeft + 1) * (progress < 1 ? MathF.Sin(progress * MathF.PI) : 0)), 0);
        if (progress >= 1)
            (swingsLeft, time) = (swingsLeft - 1, 0);
    }
}
