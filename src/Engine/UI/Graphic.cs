namespace Tavi.Engine;

/// <summary>Something drawn in a rectangle of a canvas. Touches find it unless it lets them through.</summary>
public abstract class Graphic : Renderer
{
    /// <summary>Whether touches find it; an invisible one can still be touched.</summary>
    [Setting] public bool TakesTouches { get; set; } = true;

    /// <summary>The object's rectangle. A graphic without one shows nothing.</summary>
    public LayoutRect? Rect => Object.Rect;

    internal protected override bool HasPicture => Color.A > 0 && Rect is not null;
}
