namespace Tavi.Engine;

/// <summary>
/// Anything that is drawn. One order holds for all: sorting layer, then order, then the place in the tree. Switching the component
/// off hides the picture and leaves the object alone.
/// </summary>
public abstract class Renderer : Component
{
    string layerName = "";
    int layerIndex = -1;

    /// <summary>Name of the sorting layer; empty for the one furthest back.</summary>
    [Setting]
    public string SortingLayer
    {
        get => layerName;
        set
        {
            layerName = value;
            layerIndex = -1;
        }
    }

    /// <summary>Order within the sorting layer, -32768 to 32767; higher is nearer.</summary>
    [Setting] public int Order { get; set; }

    /// <summary>Multiplied into the picture.</summary>
    [Setting] public virtual Color Color { get; set; } = Color.White;

    /// <summary>A special way to draw; none for most.</summary>
    [Setting] public Material? Material { get; set; }

    /// <summary>Adds its light to what lies behind instead of covering it.</summary>
    [Setting] public bool Glows { get; set; }

    /// <summary>Whether sprite masks cut this picture.</summary>
    [Setting] public MaskInteraction Masking { get; set; }

    /// <summary>Laid over the picture by a control that shows its state; <see cref="Color"/> stays free for everyone else.</summary>
    internal Color Tint = Color.White;

    /// <summary>Place in the world's list of those who are drawn.</summary>
    internal int ListIndex = -1;

    /// <summary>The group that draws this one as a part of itself; found anew when the tree has changed.</summary>
    internal ISortingUnit? Unit;

    internal int UnitFoundAt = -1;

    /// <summary>Tells apart several renderers of one object.</summary>
    internal byte Part;

    /// <summary>The masks that reach it in the current picture; asked only when <see cref="Masking"/> wants them.</summary>
    internal List<SpriteMask>? Masks;

    /// <summary>Writes the picture's geometry. The painter already knows the material and the masks.</summary>
    internal protected abstract void Paint(Painter painter);

    /// <summary>The part of the world outside which nothing of it shows; none for most.</summary>
    internal protected virtual Rect? Clip => null;

    /// <summary>False when there is nothing to draw this time.</summary>
    internal protected virtual bool HasPicture => Color.A > 0;

    /// <summary>What groups above it leave of its opacity.</summary>
    internal virtual float Opacity => 1;

    internal int SortingLayerIndex => layerIndex >= 0 ? layerIndex : layerIndex = World.SortingLayers.IndexOf(layerName);

    internal override void Join() => World.Renderers.Add(this);

    internal override void Leave() => World.Renderers.Remove(this);
}
