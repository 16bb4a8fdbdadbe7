using System.Numerics;

namespace Tavi.Engine;

/// <summary>A flat shape in the world that points can hit, wherever its object is at the moment.</summary>
public abstract class Collider : Component
{
    /// <summary>The shape's middle, seen from the object.</summary>
    [Setting] public Vector2 Offset { get; set; }

    /// <summary>Whether a point of the world, seen along z, lies in the shape.</summary>
    public bool Contains(Vector3 world)
    {
        var local = Transform.PointToLocal(world);
        return HasPoint(new Vector2(local.X, local.Y) - Offset);
    }

    protected abstract bool HasPoint(Vector2 point);

    internal override void Join() => World.RunningColliders.Add(this);

    internal override void Leave() => World.RunningColliders.Remove(this);
}

public sealed class BoxCollider : Collider
{
    [Setting] public Vector2 Size { get; set; } = Vector2.One;

    protected override bool HasPoint(Vector2 point) => Math.Abs(point.X) * 2 <= Size.X && Math.Abs(point.Y) * 2 <= Size.Y;
}

public sealed class CircleCollider : Collider
{
    [Setting] public float Radius { get; set; } = 0.5f;

    protected override bool HasPoint(Vector2 point) => point.LengthSquared() <= Radius * Radius;
}
