using System.Numerics;

namespace Tavi.Engine;

/// <summary>Brings touches to the UI: finds what is touched, and tells the nearest component above it that wants to know.</summary>
public sealed class Pointer
{
    /// <summary>Canvas units that a press may move before it becomes a drag.</summary>
    const float DragDistance = 16;

    readonly World world;
    readonly List<Renderer> picture = [];
    readonly List<Camera> cameras = [];
    readonly List<Graphic> all = [];
    SceneObject? pressed, dragged, hovered;
    Vector2 pressedAt;

    internal Pointer(World world) => this.world = world;

    /// <summary>Everything in canvases under a pixel of the window that takes touches, the nearest first.</summary>
    public void FindAll(Vector2 position, List<Graphic> found)
    {
        found.Clear();
        cameras.Clear();
        cameras.AddRange(world.Cameras);
        cameras.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
        foreach (var camera in cameras)
        {
            if (camera.Target is not null)
                continue;
            var point = camera.ScreenToWorld(position);
            world.Renderers.Sort(camera.Layers, picture, forTouch: true);
            foreach (var renderer in picture)
                if (renderer is Graphic graphic && graphic.Rect!.Contains(point, graphic.TouchScale)
                    && !graphic.IsCutOff(point) && CanvasGroup.LetsTouch(graphic.Object))
                    found.Add(graphic);
        }
        // What is drawn last is nearest.
        found.Reverse();
    }

    /// <summary>The nearest graphic that takes touches under a pixel of the window.</summary>
    public SceneObject? Find(Vector2 position)
    {
        FindAll(position, all);
        return all.Count > 0 ? all[0].Object : null;
    }

    /// <summary>A pixel of the window as a point in the space of an object in a canvas.</summary>
    public Vector2 PointIn(Transform place, Vector2 position)
    {
        if ((place.Object.GetInParents<Canvas>()?.Camera.OrNull() ?? Camera.Main) is not { } camera)
            return Vector2.Zero;
        var point = place.PointToLocal(camera.ScreenToWorld(position));
        return new Vector2(point.X, point.Y);
    }

    /// <summary>Whether a press here would be meant for what lies here now.</summary>
    public bool TakesPress(Vector2 position) => Find(position) is var found
        && !world.Gesture.IsDoubleClick(position, Above<IClicked>(found)) && CanvasGroup.TakesPress(found, world.Gesture.NextTouches);

    internal void Step()
    {
        var (input, gesture) = (world.Input, world.Gesture);
        if (input.Wheel != 0)
            Use<IWheeled>(Above<IWheeled>(Find(input.Position), onlyRunning: true), static on => on.OnWheel());
        switch (input.Phase)
        {
            case TouchPhase.None when input.Movement == Vector2.Zero:
                return;
            case TouchPhase.Began:
                var found = Find(input.Position);
                Hover(found);
                if (!gesture.TryBegin(input.Position, Above<IClicked>(found)))
                {
                    input.EndTouch();
                    break;
                }
                pressed = CanvasGroup.TakesPress(found, gesture.Touches) ? found : null;
                pressedAt = input.Position;
                Use<IPressed>(pressed, static target => target.OnPressed());
                break;
            case TouchPhase.Moved or TouchPhase.Stationary:
                if (dragged is null && pressed.Exists()
                    && Vector2.Distance(pressedAt, input.Position) * 1080 / world.Screen.Height > DragDistance
                    && Above<IDragged>(pressed, onlyRunning: true) is { } target)
                {
                    dragged = target;
                    Use<IDragged>(dragged, static on => on.OnDragBegan());
                }
                else if (dragged is not null)
                    Use<IDragged>(dragged, static on => on.OnDrag());
                if (input.Movement != Vector2.Zero)
                    Hover(Find(input.Position));
                break;
            case TouchPhase.Ended or TouchPhase.Canceled:
                var (was, drag) = (pressed, dragged);
                (pressed, dragged) = (null, null);
                Tell<IReleased>(was, static on => on.OnReleased());
                if (drag is not null)
                    Tell<IDragged>(drag, static on => on.OnDragEnded());
                else if (input.Phase == TouchPhase.Ended && !gesture.IsSwipe && Above<IClicked>(was) is { } clicked
                    && Above<IClicked>(Find(input.Position)) == clicked)
                    Use<IClicked>(clicked, static on => on.OnClicked());
                break;
            default:
                Hover(Find(input.Position));
                break;
        }
    }

    void Hover(SceneObject? found)
    {
        var target = Above<IHovered>(found);
        if (target == hovered)
            return;
        var before = hovered;
        hovered = target;
        Tell<IHovered>(before, static on => on.OnLeft());
        Tell<IHovered>(target, static on => on.OnEntered());
    }

    /// <summary>The object itself or the nearest one above it that has such a component.</summary>
    /// <param name="onlyRunning">
    /// Passes over those that are switched off: such a list lets the one around it be moved, while such a button still covers its window.
    /// </param>
    static SceneObject? Above<T>(SceneObject? thing, bool onlyRunning = false) where T : class
    {
        for (var at = thing.OrNull()?.Transform; at is not null; at = at.Parent)
            foreach (var component in at.Object.ComponentList)
                if (component is T && (component.IsRunning || !onlyRunning))
                    return at.Object;
        return null;
    }

    /// <summary>What opens because of it was asked for.</summary>
    void Use<T>(SceneObject? thing, Action<T> say) where T : class
    {
        if (Above<T>(thing) is not null)
            world.Gesture.HasAsked = true;
        Tell(thing, say);
    }

    void Tell<T>(SceneObject? thing, Action<T> say) where T : class
    {
        if (Above<T>(thing) is not { } target)
            return;
        // A listener may add and remove components.
        var listeners = world.RentComponents();
        listeners.AddRange(target.ComponentList);
        foreach (var component in listeners)
            if (component is T listener && component.IsRunning)
                try
                {
                    say(listener);
                }
                catch (Exception failure)
                {
                    Log.Error($"{typeof(T).Name} failed on {component}", failure);
                }
        world.ReturnComponents(listeners);
    }
}
