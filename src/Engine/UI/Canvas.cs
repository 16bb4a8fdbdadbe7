using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// The ground of UI elements: a rectangle that fills a camera's view, 100 units to a world unit and so 1920 × 1080 at 16:9. It
/// stands in the world in front of the camera and has one place in the drawing order; its elements are drawn in the order of the tree.
/// </summary>
[StepOrder(1000)]
public sealed class Canvas : Component, ISortingUnit
{
    public const float UnitsPerWorldUnit = 100;

    /// <summary>The height of a view at 16:9, in canvas units.</summary>
    const float PlainHeight = 1080;

    string layerName = "";
    int layerIndex = -1;

    /// <summary>Draws above every other canvas and every sprite.</summary>
    [Setting] public bool IsOverlay { get; set; }

    /// <summary>For a canvas within another: has its own place in the drawing order instead of its parent's.</summary>
    [Setting] public bool OverridesSorting { get; set; }

    /// <summary>Name of the sorting layer; empty for the one furthest back.</summary>
    [Setting]
    public string SortingLayer
    {
        get => layerName;
        set => (layerName, layerIndex) = (value, -1);
    }

    /// <summary>Order within the sorting layer; higher is nearer.</summary>
    [Setting] public int Order { get; set; }

    /// <summary>Distance in front of the camera.</summary>
    [Setting] public float PlaneDistance { get; set; } = 10;

    /// <summary>
    /// How many times larger its elements may become where a narrow window leaves room above and below them. A canvas within another only
    /// fills the view by itself when it may grow.
    /// </summary>
    [Setting] public float Grows { get; set; } = 1;

    /// <summary>The camera whose view it fills; none for the main camera.</summary>
    public Camera? Camera { get; set; }

    /// <summary>True for a canvas that is not a part of another.</summary>
    public bool IsRoot => Transform.Parent?.Object.GetInParents<Canvas>() is null;

    int ISortingUnit.SortingLayerIndex =>
        IsOverlay ? byte.MaxValue : layerIndex >= 0 ? layerIndex : layerIndex = World.SortingLayers.IndexOf(layerName);

    bool ISortingUnit.HasOwnPlace => OverridesSorting || IsOverlay || IsRoot;

    SortingBucket ISortingUnit.Bucket { get; } = new();

    internal override void Join()
    {
        World.TouchTree();
        Fit();
    }

    internal override void Leave() => World.TouchTree();

    /// <summary>The camera may have moved or the window changed its size.</summary>
    protected internal override void OnLateFrame() => Fit();

    void Fit()
    {
        if (!IsRoot && Grows <= 1 || (Camera.OrNull() ?? Camera.Main) is not { } camera || Object.Rect is not { } rect)
            return;
        if (IsRoot)
        {
            Transform.Position = camera.Transform.Position + Vector3.Transform(new Vector3(0, 0, PlaneDistance), camera.Transform.Rotation);
            Transform.Rotation = camera.Transform.Rotation;
        }
        var view = camera.PlainViewSize * UnitsPerWorldUnit;
        var units = UnitsPerWorldUnit * camera.Zoom;
        var growth = Math.Clamp(view.Y / PlainHeight, 1, Grows);
        // What has been worked out from the parents' scales differs a little each time.
        if (MathF.Abs(Transform.WorldScale.X * units / growth - 1) > 0.0001f)
            Transform.WorldScale = new Vector3(growth / units);
        rect.Drive(view / growth);
    }
}
