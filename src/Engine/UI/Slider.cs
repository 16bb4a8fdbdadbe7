using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// A handle that moves along the rail around it, from 0 at the left or bottom to 1. Also the bar of a <see cref="ScrollView"/>.
/// The handle hangs on anchors, so it keeps its place when the rail changes its size.
/// </summary>
public sealed class Slider : Component, IPressed, IDragged
{
    float grip;

    /// <summary>What moves. Its parent's rectangle is the rail.</summary>
    [Setting] public LayoutRect? Handle { get; set; }

    /// <summary>Moves up and down instead of sideways.</summary>
    [Setting] public bool Stands { get; set; }

    /// <summary>The part of the rail that the handle covers; 0 to leave it its own size.</summary>
    [Setting]
    public float Share
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Place();
        }
    }

    [Setting] public bool IsInteractable { get; set; } = true;

    [Setting]
    public float Value
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (field == value)
                return;
            field = value;
            Place();
            Changed.Invoke(value);
        }
    }

    /// <summary>Tells of every real change, by hand or by code.</summary>
    public SceneEvent<float> Changed { get; } = new();

    int Axis => Stands ? 1 : 0;

    /// <summary>A press beside the handle brings it there; one on it takes it where it was touched.</summary>
    void IPressed.OnPressed()
    {
        if (Rail is not { } rail)
            return;
        var length = Handle!.Size[Axis];
        var onHandle = Pointed(rail) - rail.Min[Axis] - Value * (rail.Size[Axis] - length);
        grip = onHandle >= 0 && onHandle <= length ? onHandle : length / 2;
        Follow();
    }

    void IDragged.OnDragBegan() => Follow();

    void IDragged.OnDrag() => Follow();

    void IDragged.OnDragEnded() { }

    protected internal override void OnActivate() => Place();

    LayoutRect? Rail => Handle.OrNull()?.Transform.Parent?.Rect;

    float Pointed(LayoutRect rail) => World.Pointer.PointIn(rail.Transform, World.Input.Position)[Axis];

    void Follow()
    {
        if (!IsInteractable || !CanvasGroup.LetsUse(Object) || Rail is not { } rail)
            return;
        var room = rail.Size[Axis] - Handle!.Size[Axis];
        if (room > 0)
            Value = (Pointed(rail) - rail.Min[Axis] - grip) / room;
    }

    void Place()
    {
        if (!Handle.Exists())
            return;
        var low = Value * (1 - Share);
        Handle.AnchorMin = Put(Handle.AnchorMin, low);
        Handle.AnchorMax = Put(Handle.AnchorMax, low + Share);
        Handle.Pivot = Put(Handle.Pivot, Value);
        Handle.AnchoredPosition = Put(Handle.AnchoredPosition, 0);
        if (Share > 0)
            Handle.SizeDelta = Put(Handle.SizeDelta, 0);
    }

    Vector2 Put(Vector2 into, float value) => Stands ? into with { Y = value } : into with { X = value };
}
