/*
 * Tests points against a rectangle around Offset and gives its corners in the world.
 */
using System.Numerics;

namespace Tavi.Engine;

public sealed class BoxCollider : Collider
{
    [Setting] public Vector2 Size { get; set; } = Vector2.One;

    protected override bool HasPoint(Vector2 point) => Math.Abs(point.X) * 2 <= Size.X && Math.Abs(point.Y) * 2 <= Size.Y;

    internal override Outline Outline
    {
        get
        {
            var half = Size / 2;
            // Corners follow the rim, because Outline takes its edges from neighbouring ones.
            return new Outline(ToWorld(-half), ToWorld(new Vector2(-half.X, half.Y)), ToWorld(half), ToWorld(new Vector2(half.X, -half.Y)));
        }
    }
}
