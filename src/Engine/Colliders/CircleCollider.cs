/*
 * Tests points in the object's own space, so a stretched circle is hit as an ellipse, while its
 * outline stays round.
 */
using System.Numerics;

namespace Tavi.Engine;

public sealed class CircleCollider : Collider
{
    [Setting] public float Radius { get; set; } = 0.5f;

    protected override bool HasPoint(Vector2 point) => point.LengthSquared() <= Radius * Radius;

    /// <summary>A stretched circle counts as the round one around it.</summary>
    internal override Outline Outline
    {
        get
        {
            var middle = ToWorld(Vector2.Zero);
            // With radius 0.5, stretched to 2 by 1, the distances are 1 and 0.5, so reach is 1.
            var reach = Math.Max(
                Vector2.Distance(middle, ToWorld(new Vector2(Radius, 0))), Vector2.Distance(middle, ToWorld(new Vector2(0, Radius))));
            return new Outline(middle, reach);
        }
    }
}
