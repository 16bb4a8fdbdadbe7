using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// The one touch (the mouse, on a desktop) and the back key, the same for everyone during a frame. A click shorter than a frame is drawn
/// out, so that each of its phases is seen.
/// </summary>
public sealed class Input
{
    readonly Queue<(Vector2 Position, bool Pressed)> coming = new();
    Vector2 latest;
    bool isPressed, isLost;
    int backs;

    public TouchPhase Phase { get; private set; }

    /// <summary>Where the touch is or was last, in pixels of the window from the bottom left.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>Since the frame before.</summary>
    public Vector2 Movement { get; private set; }

    /// <summary>Something touches, its first and last frame left out.</summary>
    public bool IsHeld => Phase is TouchPhase.Moved or TouchPhase.Stationary;

    bool IsTouching => Phase == TouchPhase.Began || IsHeld;

    /// <summary>The player is at another window.</summary>
    public bool IsElsewhere { get; set; }

    /// <summary>Turns of the wheel in this frame, up is positive.</summary>
    public float Wheel { get; private set; }

    /// <summary>The back key was pressed in this frame.</summary>
    public bool IsBack { get; private set; }

    /// <summary>What was typed in this frame, with '\b' for the erase and '\n' for the enter key.</summary>
    public string Typed { get; private set; } = "";

    float comingWheel;
    string comingText = "";

    /// <summary>Tells where the pointer is and whether it presses. Whoever has the mouse calls this before each frame.</summary>
    public void Point(Vector2 position, bool pressed)
    {
        latest = position;
        if (pressed == isPressed)
            return;
        isPressed = pressed;
        coming.Enqueue((position, pressed));
    }

    /// <summary>Gives up the touch, as when the window loses its focus.</summary>
    public void Cancel() => isLost = isPressed || coming.Count > 0 || IsTouching;

    public void Turn(float wheel) => comingWheel += wheel;

    public void PressBack() => backs++;

    public void Type(string text) => comingText += text;

    /// <summary>What has just begun is meant for nobody: it is as if nothing was touched until the next time.</summary>
    internal void EndTouch() => Phase = TouchPhase.None;

    /// <summary>Moves on to the next frame.</summary>
    internal void Sample()
    {
        var before = Position;
        Position = latest;
        Phase = Next();
        Movement = Phase == TouchPhase.Began ? Vector2.Zero : Position - before;
        if (Phase == TouchPhase.Moved && Movement == Vector2.Zero)
            Phase = TouchPhase.Stationary;
        (Wheel, comingWheel) = (comingWheel, 0);
        (Typed, comingText) = (comingText, "");
        IsBack = backs > 0;
        backs = Math.Max(0, backs - 1);
    }

    TouchPhase Next()
    {
        if (isLost)
        {
            isLost = isPressed = false;
            coming.Clear();
            return IsTouching ? TouchPhase.Canceled : TouchPhase.None;
        }
        var isTouching = IsTouching;
        if (!coming.TryPeek(out var next))
            return isTouching ? TouchPhase.Moved : TouchPhase.None;
        if (next.Pressed == isTouching)
        {
            coming.Dequeue();
            return Next();
        }
        // Where the mouse has gone since is no matter: a quick click must not look like a drag.
        Position = next.Position;
        // What was touched just now is held for a frame before it is let go.
        if (Phase == TouchPhase.Began)
            return TouchPhase.Moved;
        coming.Dequeue();
        return next.Pressed ? TouchPhase.Began : TouchPhase.Ended;
    }
}
