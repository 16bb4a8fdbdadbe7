using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// A flat shape in the world or in a canvas that points can hit, wherever its object is at the moment. An object can have several.
/// </summary>
public abstract class Collider : Component
{
    /// <summary>The shape's middle, seen from the object.</summary>
    [Setting] public Vector2 Offset { get; set; }

    /// <summary>Others pass through it. A contact is solid only when neither side is a trigger.</summary>
    [Setting] public bool IsTrigger { get; set; }

    /// <summary>Whether a point of the world, seen along z, lies in the shape.</summary>
    public bool Contains(Vector3 world)
    {
        var local = Transform.PointToLocal(world);
        return Transform.HasArea && HasPoint(new Vector2(local.X, local.Y) - Offset);
    }

    protected abstract bool HasPoint(Vector2 point);

    /// <summary>The shape as it stands in the world now.</summary>
    internal abstract Outline Outline { get; }

    /// <summary>A point of the shape, seen from its middle, in the world.</summary>
    private protected Vector2 ToWorld(Vector2 point)
    {
        var world = Transform.PointToWorld(new Vector3(point + Offset, 0));
        return new Vector2(world.X, world.Y);
    }

    /// <summary>The list stays in the order of age, also when a collider was away for a while.</summary>
    internal override void Join()
    {
        var all = World.RunningColliders;
        var at = all.Count;
        while (at > 0 && all[at - 1].Id > Id)
            at--;
        all.Insert(at, this);
    }

    internal override void Leave() => World.RunningColliders.Remove(this);
}
