namespace Tavi.Engine;

/// <summary>
/// Cuts those renderers whose <see cref="Renderer.Masking"/> asks for it by the shape of a sprite. Several masks count as one shape.
/// Within a sorting group a mask cuts only the group's parts; outside, it cuts a whole group at the group's place in the order.
/// </summary>
public sealed class SpriteMask : Component
{
    /// <summary>The shape; none cuts nothing.</summary>
    [Setting] public Sprite? Sprite { get; set; }

    /// <summary>Only what is less transparent than this, 0 to 1, belongs to the shape.</summary>
    [Setting] public float Cutoff { get; set; }

    /// <summary>Whether the mask cuts only what stands between its back and its front, neither of them included.</summary>
    [Setting] public bool HasRange { get; set; }

    /// <summary>Sorting layer of the front end of the range; empty for the one furthest back.</summary>
    [Setting] public string FrontLayer { get; set; } = "";

    [Setting] public int FrontOrder { get; set; }

    /// <summary>Sorting layer of the back end of the range; empty for the one furthest back.</summary>
    [Setting] public string BackLayer { get; set; } = "";

    [Setting] public int BackOrder { get; set; }

    /// <summary>The range's ends as they are compared with places in the order; worked out anew for each picture.</summary>
    internal ulong Back, Front;

    internal void FindRange()
    {
        Back = HasRange ? SortingBucket.Place(World.SortingLayers.IndexOf(BackLayer), BackOrder) : 0;
        Front = HasRange ? SortingBucket.Place(World.SortingLayers.IndexOf(FrontLayer), FrontOrder) : ulong.MaxValue;
    }

    /// <summary>Whether the mask cuts what stands at a place in the order.</summary>
    internal bool Reaches(ulong place) => !HasRange || place > Back && place < Front;

    internal override void Join() => World.Renderers.Masks.Add(this);

    internal override void Leave() => World.Renderers.Masks.Remove(this);
}
