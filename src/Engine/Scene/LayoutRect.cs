using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// The rectangle of a UI object. Its corners hang on its parent's rectangle by anchors (fractions of the parent's size, from the
/// bottom left); what lies between is kept as an offset and an added size. Changes reach the children at once.
/// </summary>
public sealed class LayoutRect : Component
{
    /// <summary>The size of a rectangle that was given none.</summary>
    public static readonly Vector2 PlainSize = new(100);

    Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f), offset, sizeDelta = PlainSize;
    Vector2? driven;

    /// <summary>The lower left anchor.</summary>
    [Setting]
    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }

    /// <summary>The upper right anchor.</summary>
    [Setting]
    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }

    /// <summary>The point of the rectangle that is placed, about which it turns and grows.</summary>
    [Setting]
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    /// <summary>From the anchors' own point to the pivot.</summary>
    [Setting]
    public Vector2 AnchoredPosition { get => offset; set => Set(ref offset, value); }

    /// <summary>What the rectangle is larger than the space between its anchors; with both anchors in one point, its size.</summary>
    [Setting]
    public Vector2 SizeDelta { get => sizeDelta; set => Set(ref sizeDelta, value); }

    /// <summary>The size that results.</summary>
    public Vector2 Size { get; private set; } = PlainSize;

    /// <summary>The lower left corner, seen from the pivot.</summary>
    public Vector2 Min => -pivot * Size;

    /// <summary>The upper right corner, seen from the pivot.</summary>
    public Vector2 Max => (Vector2.One - pivot) * Size;

    /// <summary>Gives the rectangle a size by changing <see cref="SizeDelta"/>; the anchors stay.</summary>
    public void Resize(Vector2 size) => SizeDelta = size - ParentSize * (anchorMax - anchorMin);

    /// <summary>Fills the parent, less a margin.</summary>
    public void Stretch(float margin = 0)
    {
        anchorMin = Vector2.Zero;
        anchorMax = Vector2.One;
        offset = Vector2.Zero;
        sizeDelta = new Vector2(-2 * margin);
        Refresh();
    }

    /// <summary>The corners in the world: bottom left, top left, top right, bottom right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var (min, max, toWorld) = (Min, Max, Transform.ToWorld);
        corners[0] = Vector3.Transform(new Vector3(min, 0), toWorld);
        corners[1] = Vector3.Transform(new Vector3(min.X, max.Y, 0), toWorld);
        corners[2] = Vector3.Transform(new Vector3(max, 0), toWorld);
        corners[3] = Vector3.Transform(new Vector3(max.X, min.Y, 0), toWorld);
    }

    /// <summary>True when a point in the world, seen along z, lies in the rectangle.</summary>
    /// <param name="scale">As if it were so much larger.</param>
    public bool Contains(Vector3 world, float scale = 1)
    {
        var point = Transform.PointToLocal(world) / scale;
        var (min, max) = (Min, Max);
        return Transform.HasArea && point.X >= min.X && point.X < max.X && point.Y >= min.Y && point.Y < max.Y;
    }

    internal override void Attached()
    {
        // Below no other rectangle it stays where the object stands.
        if (ParentRect is null)
            offset = new Vector2(Transform.LocalPosition.X, Transform.LocalPosition.Y);
        Transform.Rect = this;
        Refresh();
    }

    /// <summary>A canvas sets the size of its own rectangle; anchors and offset no longer count.</summary>
    internal void Drive(Vector2 size)
    {
        driven = size;
        Refresh();
    }

    /// <summary>Works size and place out anew, and those of the children when they depend on it.</summary>
    internal void Refresh()
    {
        var size = driven ?? ParentSize * (anchorMax - anchorMin) + sizeDelta;
        var before = (Size, Min);
        Size = size;
        if (driven is null)
            Transform.PlaceByLayout(Reference + offset);
        if (before == (Size, Min))
            return;
        foreach (var child in Transform.ChildList)
            child.Rect?.Refresh();
    }

    /// <summary>The object was moved by hand: the offset follows.</summary>
    internal void FollowPosition()
    {
        if (driven is null)
            offset = new Vector2(Transform.LocalPosition.X, Transform.LocalPosition.Y) - Reference;
    }

    LayoutRect? ParentRect => Transform.Parent?.Rect;

    Vector2 ParentSize => ParentRect?.Size ?? Vector2.Zero;

    /// <summary>The point between the anchors at which the pivot stands when there is no offset, seen from the parent's pivot.</summary>
    Vector2 Reference => ParentRect is { } parent ? parent.Min + parent.Size * (anchorMin + (anchorMax - anchorMin) * pivot) : Vector2.Zero;

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        Refresh();
    }
}
