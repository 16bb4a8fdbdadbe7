/*
 * Decides whether two collider shapes overlap by looking for an axis on which their shadows lie
 * apart. Meets tries the edge directions of each box and, for a circle, the line to the other
 * shape's nearest corner; one gap is enough to part them.
 */
using System.Numerics;

namespace Tavi.Engine;

/// <summary>The shape of a collider in the world: four corners, or one point with a radius.</summary>
readonly struct Outline
{
    readonly Vector2 a, b, c, d;
    readonly float radius;
    readonly bool isRound;

    public Outline(Vector2 a, Vector2 b, Vector2 c, Vector2 d) => (this.a, this.b, this.c, this.d) = (a, b, c, d);

    public Outline(Vector2 middle, float radius) => (a, b, c, d, this.radius, isRound) = (middle, middle, middle, middle, radius, true);

    /// <summary>Whether the two share any point: they do unless a line parts them.</summary>
    public bool Meets(in Outline other) =>
        !IsPartedByEdge(this, other) && !IsPartedByEdge(other, this)
        && !(isRound && IsParted(this, other, a - other.Nearest(a)))
        && !(other.isRound && IsParted(this, other, other.a - Nearest(other.a)));

    /// <summary>
    /// Two neighbouring edges are enough, since the opposite sides of a parallelogram run parallel.
    /// </summary>
    static bool IsPartedByEdge(in Outline one, in Outline other) =>
        !one.isRound && (IsParted(one, other, Across(one.b - one.a)) || IsParted(one, other, Across(one.c - one.b)));

    static Vector2 Across(Vector2 edge) => new(-edge.Y, edge.X);

    static bool IsParted(in Outline one, in Outline other, Vector2 axis)
    {
        // An edge without length, or a circle's middle right on a corner, gives no direction and
        // so parts nothing.
        if (axis == Vector2.Zero)
            return false;
        axis = Vector2.Normalize(axis);
        var ((low, high), (otherLow, otherHigh)) = (one.Along(axis), other.Along(axis));
        // Shapes that just touch still meet: spans 0 to 2 and 2 to 4 are not parted.
        return high < otherLow || otherHigh < low;
    }

    (float Low, float High) Along(Vector2 axis)
    {
        var (p, q, r, s) = (Vector2.Dot(a, axis), Vector2.Dot(b, axis), Vector2.Dot(c, axis), Vector2.Dot(d, axis));
        // A box has radius 0, so only circles widen their span.
        return (Math.Min(Math.Min(p, q), Math.Min(r, s)) - radius, Math.Max(Math.Max(p, q), Math.Max(r, s)) + radius);
    }

    /// <summary>The corner nearest to a point.</summary>
    Vector2 Nearest(Vector2 point)
    {
        var (nearest, distance) = (a, Vector2.DistanceSquared(a, point));
        foreach (var corner in (ReadOnlySpan<Vector2>)[b, c, d])
            if (Vector2.DistanceSquared(corner, point) is var next && next < distance)
                (nearest, distance) = (corner, next);
        return nearest;
    }
}
