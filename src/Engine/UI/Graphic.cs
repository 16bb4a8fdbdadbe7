using System.Numerics;

namespace Tavi.Engine;

/// <summary>Something drawn in a rectangle of a canvas. Touches find it unless it lets them through.</summary>
public abstract class Graphic : Renderer
{
    Surroundings surroundings;

    /// <summary>Whether touches find it; an invisible one can still be touched.</summary>
    [Setting] public bool TakesTouches { get; set; } = true;

    /// <summary>Touches find it as if it were so much larger: what gives way under the finger keeps its whole area.</summary>
    public float TouchScale { get; set; } = 1;

    /// <summary>The object's rectangle. A graphic without one shows nothing.</summary>
    public LayoutRect? Rect => Object.Rect;

    internal protected override bool HasPicture => Color.A > 0 && Rect is not null;

    internal protected override Rect? Clip => surroundings.Of(this).Mask?.Area;

    internal override float Opacity => surroundings.Of(this).Group?.Opacity ?? 1;

    /// <summary>Whether a mask hides it at a point of the world.</summary>
    internal bool IsCutOff(Vector3 point) => Clip is { } clip && !clip.Contains(new Vector2(point.X, point.Y));
}

/// <summary>The group and the mask around a component, found anew when the tree has changed.</summary>
struct Surroundings
{
    CanvasGroup? group;
    RectMask? mask;
    int foundAt;
    bool isFound;

    public (CanvasGroup? Group, RectMask? Mask) Of(Component component, bool withOwn = true)
    {
        var version = component.World.TreeVersion;
        if (!isFound || foundAt != version)
        {
            (isFound, foundAt, group, mask) = (true, version, null, null);
            for (var at = withOwn ? component.Transform : component.Transform.Parent; at is not null; at = at.Parent)
                foreach (var other in at.Object.ComponentList)
                    if (other is CanvasGroup { IsRunning: true } foundGroup)
                        group ??= foundGroup;
                    else if (other is RectMask { IsRunning: true } foundMask && other.Object != component.Object)
                        mask ??= foundMask;
        }
        return (group, mask);
    }
}
