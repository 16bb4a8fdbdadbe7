using System.Numerics;

namespace Tavi.Engine;

/// <summary>Keeps the active children of its object in order, again whenever their number or sizes change.</summary>
[StepOrder(900)]
public abstract class LayoutGroup : Component
{
    int seen;

    /// <summary>Free space at the left, bottom, right and top.</summary>
    [Setting] public Vector4 Padding { get; set; }

    /// <summary>The side to which the children lean, each from 0 to 1, from the bottom left.</summary>
    [Setting] public Vector2 Lean { get; set; } = new(0.5f);

    /// <summary>Makes the rectangle as large as its content: "x", "y" or "xy".</summary>
    [Setting] public string Fits { get; set; } = "";

    /// <summary>Arranges the children at once, as for measuring before the next frame.</summary>
    public void Arrange()
    {
        if (Object.Rect is not { } own)
            return;
        var children = new List<LayoutRect>();
        foreach (var child in Transform.ChildList)
            if (child is { Object.IsActive: true, Rect: { } rect } && child.Object.Get<LayoutIgnored>() is null)
                children.Add(rect);
        var edge = new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W);
        var needed = Measure(children, own.Size - edge) + edge;
        var size = new Vector2(Fits.Contains('x') ? needed.X : own.Size.X, Fits.Contains('y') ? needed.Y : own.Size.Y);
        if (size != own.Size)
            own.Resize(size);
        // The corner from which the content begins: top left, seen from the pivot.
        var free = size - needed;
        var corner = new Vector2(own.Min.X + Padding.X + free.X * Lean.X, own.Max.Y - Padding.W - free.Y * (1 - Lean.Y));
        Place(children, corner, needed - edge);
        seen = Fingerprint();
    }

    /// <summary>The size that the children need together.</summary>
    protected abstract Vector2 Measure(List<LayoutRect> children, Vector2 room);

    /// <summary>Puts the children in their places, seen from the parent's pivot.</summary>
    protected abstract void Place(List<LayoutRect> children, Vector2 topLeft, Vector2 size);

    /// <summary>Moves a child so that its top left corner stands at a point.</summary>
    protected static void Put(LayoutRect child, Vector2 topLeft)
    {
        var scale = child.Transform.LocalScale;
        var at = topLeft - new Vector2(child.Min.X * scale.X, child.Max.Y * scale.Y);
        child.Transform.LocalPosition = new Vector3(at, child.Transform.LocalPosition.Z);
    }

    protected static Vector2 SizeOf(LayoutRect child) => child.Size * new Vector2(child.Transform.LocalScale.X, child.Transform.LocalScale.Y);

    protected internal override void OnActivate() => seen = 0;

    protected internal override void OnLateFrame()
    {
        if (seen != Fingerprint())
            Arrange();
    }

    int Fingerprint()
    {
        var print = new HashCode();
        print.Add(Object.Rect?.Size ?? default);
        foreach (var child in Transform.ChildList)
            if (child is { Object.IsActive: true, Rect: { } rect })
                print.Add((rect.Id, rect.Size));
        return print.ToHashCode() | 1;
    }
}

/// <summary>A child that its parent's layout leaves where it is.</summary>
public sealed class LayoutIgnored : Component;

/// <summary>The children in one line, beside or below one another.</summary>
public sealed class Row : LayoutGroup
{
    [Setting] public float Gap { get; set; }

    /// <summary>From top to bottom instead of from left to right.</summary>
    [Setting] public bool Stands { get; set; }

    protected override Vector2 Measure(List<LayoutRect> children, Vector2 room)
    {
        var (along, across) = (Gap * Math.Max(0, children.Count - 1), 0f);
        foreach (var child in children)
        {
            var size = SizeOf(child);
            along += Stands ? size.Y : size.X;
            across = Math.Max(across, Stands ? size.X : size.Y);
        }
        return Stands ? new Vector2(across, along) : new Vector2(along, across);
    }

    protected override void Place(List<LayoutRect> children, Vector2 topLeft, Vector2 size)
    {
        foreach (var child in children)
        {
            var own = SizeOf(child);
            Put(child, topLeft + (Stands ? new Vector2((size.X - own.X) * Lean.X, 0) : new Vector2(0, -(size.Y - own.Y) * (1 - Lean.Y))));
            topLeft += Stands ? new Vector2(0, -own.Y - Gap) : new Vector2(own.X + Gap, 0);
        }
    }
}

/// <summary>The children in rows of equal cells.</summary>
public sealed class Grid : LayoutGroup
{
    [Setting] public Vector2 Cell { get; set; } = new(100);

    [Setting] public Vector2 Gap { get; set; }

    /// <summary>Cells in a row; 0 for as many as fit.</summary>
    [Setting] public int Columns { get; set; }

    int columns = 1;

    protected override Vector2 Measure(List<LayoutRect> children, Vector2 room)
    {
        columns = Columns > 0 ? Columns : Math.Max(1, (int)((room.X + Gap.X + 0.01f) / (Cell.X + Gap.X)));
        var rows = (children.Count + columns - 1) / columns;
        var wide = Math.Min(columns, children.Count);
        return Vector2.Max(Vector2.Zero, new Vector2(wide, rows) * (Cell + Gap) - Gap);
    }

    protected override void Place(List<LayoutRect> children, Vector2 topLeft, Vector2 size)
    {
        for (var i = 0; i < children.Count; i++)
        {
            children[i].Resize(Cell);
            Put(children[i], topLeft + new Vector2(i % columns, -(i / columns)) * (Cell + Gap));
        }
    }
}
