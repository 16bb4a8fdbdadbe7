namespace Tavi.Engine;

/// <summary>Draws everything below its object as one item at its own place in the order. Inside, the parts keep their own order.</summary>
public sealed class SortingGroup : Component, ISortingUnit
{
    string layerName = "";
    int layerIndex = -1;

    /// <summary>Name of the sorting layer; empty for the one furthest back.</summary>
    [Setting]
    public string SortingLayer
    {
        get => layerName;
        set => (layerName, layerIndex) = (value, -1);
    }

    /// <summary>Order within the sorting layer; higher is nearer.</summary>
    [Setting] public int Order { get; set; }

    /// <summary>
    /// How much is seen of it. It fades as one picture: no part shows through another. Groups within it have an opacity of their own.
    /// </summary>
    [Setting] public float Opacity { get; set; } = 1;

    public int SortingLayerIndex => layerIndex >= 0 ? layerIndex : layerIndex = World.SortingLayers.IndexOf(layerName);

    bool ISortingUnit.HasOwnPlace => true;

    SortingBucket ISortingUnit.Bucket { get; } = new();

    internal override void Join() => World.TouchTree();

    internal override void Leave() => World.TouchTree();
}
