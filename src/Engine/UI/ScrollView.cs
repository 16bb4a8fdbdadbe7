using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// Lets a content larger than the view be dragged and turned by the wheel; it glides on a little and springs back at its ends.
/// </summary>
[StepOrder(950)]
public sealed class ScrollView : Component, IDragged, IWheeled
{
    const float Friction = 5;
    const float Spring = 14;

    /// <summary>The smallest length of a bar's handle.</summary>
    const float Grip = 40;

    Vector2 speed, told;
    Vector2? shown;
    bool isDragged;

    /// <summary>What is moved. Its parent's rectangle is the view.</summary>
    [Setting] public LayoutRect? Content { get; set; }

    [Setting] public bool Horizontal { get; set; }

    [Setting] public bool Vertical { get; set; } = true;

    /// <summary>Shows how far the content stands, and moves it; none for no bar.</summary>
    [Setting] public Slider? HorizontalBar { get; set; }

    [Setting] public Slider? VerticalBar { get; set; }

    /// <summary>Where the content stands, each from 0 to 1, from the bottom left. Tells also of changes by code.</summary>
    public SceneEvent<Vector2> Scrolled { get; } = new();

    /// <summary>0 shows the bottom left end of the content, 1 the top right.</summary>
    public Vector2 Position
    {
        get
        {
            var (low, high) = Ends();
            var at = Place;
            return new Vector2(
                high.X > low.X ? (high.X - at.X) / (high.X - low.X) : 0, high.Y > low.Y ? (high.Y - at.Y) / (high.Y - low.Y) : 1);
        }
        set
        {
            speed = Vector2.Zero;
            var (low, high) = Ends();
            Place = high - value * (high - low);
        }
    }

    /// <summary>How far the content still glides by itself.</summary>
    public Vector2 Gliding
    {
        get => speed / Friction;
        set => speed = value * Friction;
    }

    public void OnDragBegan() => isDragged = true;

    public void OnDrag()
    {
        if (Content.OrNull()?.Transform.Parent is not { } view)
            return;
        var (input, pointer) = (World.Input, World.Pointer);
        var by = (pointer.PointIn(view, input.Position) - pointer.PointIn(view, input.Position - input.Movement)) * Axes;
        var (low, high) = Ends();
        var at = Place;
        // Beyond its ends the content follows the finger only half the way.
        if (at.X < low.X || at.X > high.X)
            by.X /= 2;
        if (at.Y < low.Y || at.Y > high.Y)
            by.Y /= 2;
        Place = at + by;
        speed = World.Clock.UnscaledDelta > 0 ? Vector2.Lerp(speed, by / World.Clock.UnscaledDelta, 0.4f) : Vector2.Zero;
    }

    public void OnDragEnded() => isDragged = false;

    /// <summary>The wheel moves a list that can only be moved sideways sideways.</summary>
    public void OnWheel() => speed += World.Input.Wheel * 900 * (Vertical ? new Vector2(0, -1) : Axes);

    /// <summary>Hidden under the finger, it hears of no end.</summary>
    protected internal override void OnDeactivate() => (isDragged, speed) = (false, Vector2.Zero);

    protected internal override void OnLateFrame()
    {
        if (!Content.Exists())
            return;
        FollowBars();
        var (low, high) = Ends();
        if (!isDragged)
        {
            var seconds = World.Clock.UnscaledDelta;
            var left = speed.LengthSquared() < 1 ? Vector2.Zero : speed * MathF.Exp(-Friction * seconds);
            var at = Place + (speed - left) / Friction;
            speed = left;
            var inside = Vector2.Clamp(at, low, high);
            if (inside != at)
                at = Vector2.DistanceSquared(at, inside) < 0.25f ? inside : at + (inside - at) * Math.Min(1, Spring * seconds);
            if (at != Place)
                Place = at;
        }
        var now = Position;
        ShowBars(now);
        if (now == told)
            return;
        told = now;
        Scrolled.Invoke(now);
    }

    /// <summary>Someone has moved a bar since it was last shown, by hand or by code.</summary>
    void FollowBars()
    {
        if (shown is not { } before)
            return;
        if (Horizontal && HorizontalBar.Exists() && HorizontalBar.Value != before.X)
            Position = Position with { X = HorizontalBar.Value };
        if (Vertical && VerticalBar.Exists() && VerticalBar.Value != before.Y)
            Position = Position with { Y = VerticalBar.Value };
    }

    void ShowBars(Vector2 now)
    {
        var at = Vector2.Clamp(now, Vector2.Zero, Vector2.One);
        shown = at;
        if (Content?.Transform.Parent?.Rect is not { } view)
            return;
        Show(HorizontalBar, at.X, view.Size.X / Content.Size.X, 0);
        Show(VerticalBar, at.Y, view.Size.Y / Content.Size.Y, 1);

        static void Show(Slider? bar, float at, float share, int axis)
        {
            if (!bar.Exists())
                return;
            var smallest = bar.Object.Rect is { } rail ? Grip / Math.Max(Grip, rail.Size[axis]) : 0;
            bar.Share = float.IsFinite(share) ? Math.Clamp(share, smallest, 1) : 1;
            bar.Value = at;
        }
    }

    Vector2 Axes => new(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    Vector2 Place
    {
        get => Content is { } content ? new Vector2(content.Transform.LocalPosition.X, content.Transform.LocalPosition.Y) : Vector2.Zero;
        set => Content?.Transform.LocalPosition = new Vector3(value, Content.Transform.LocalPosition.Z);
    }

    /// <summary>The places between which the content can stand. One smaller than the view stays at the top left.</summary>
    (Vector2 Low, Vector2 High) Ends()
    {
        if (Content is not { } content || content.Transform.Parent?.Rect is not { } view)
            return default;
        var (topRight, bottomLeft) = (view.Max - content.Max, view.Min - content.Min);
        var left = Math.Max(bottomLeft.X, topRight.X);
        return (new Vector2(Math.Min(topRight.X, left), topRight.Y), new Vector2(bottomLeft.X, Math.Max(bottomLeft.Y, topRight.Y)));
    }
}
