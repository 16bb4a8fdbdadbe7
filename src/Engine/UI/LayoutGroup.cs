using System.Numerics;

namespace Tavi.Engine;

/// <summary>Keeps the active children of its object in order, again whenever their number or sizes change.</summary>
[StepOrder(900)]
public abstract class LayoutGroup : Component
{
    int seen;
    bool isArranging;

    /// <summary>Free space at the left, bottom, right and top.</summary>
    [Setting] public Vector4 Padding { get; set; }

    /// <summary>The side to which the children lean, each from 0 to 1, from the bottom left.</summary>
    [Setting] public Vector2 Lean { get; set; } = new(0.5f);

    /// <summary>Makes the rectangle as large as its content: "x", "y" or "xy".</summary>
    [Setting] public string Fits { get; set; } = "";

    /// <summary>
    /// Arranges the children at once, as for measuring before the next frame. Layouts within come first, and the one around follows
    /// when the size has changed.
    /// </summary>
    public void Arrange()
    {
        if (Object.Rect is not { } own || isArranging)
            return;
        isArranging = true;
        var before = own.Size;
        var children = new List<LayoutRect>();
        foreach (var child in Transform.ChildList)
            if (child is { Object.IsActive: true, Rect: { } rect } && child.Object.Get<LayoutIgnored>() is null)
            {
                child.Object.Get<TextFit>()?.Fit();
                if (child.Object.Get<LayoutGroup>() is { IsRunning: true } inner)
                    inner.ArrangeIfChanged();
                children.Add(rect);
            }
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
        isArranging = false;
        if (own.Size != before && Transform.Parent?.Object.Get<LayoutGroup>() is { IsRunning: true } outer)
            outer.Arrange();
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

    protected static Vector2 SizeOf(LayoutRect child) =>
        child.Size * new Vector2(child.Transform.LocalScale.X, child.Transform.LocalScale.Y);

    protected internal override void OnActivate() => seen = 0;

    protected internal override void OnLateFrame() => ArrangeIfChanged();

    void ArrangeIfChanged()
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
