using System.Numerics;

namespace Tavi.Presentation;

/// <summary>Lets what is pressed give way under the finger, and spring back. Its rim answers all the same.</summary>
public sealed class PressMotion : Component, IPressed, IReleased
{
    const float Pressed = 0.92f, Speed = 14;

    /// <summary>The scale without the press, and what was made of it.</summary>
    Vector3 rest, shown;
    float size = 1;
    bool isPressed, isMoving;

    public void OnPressed()
    {
        if (Object.Get<Button>() is { CanBeUsed: false })
            return;
        if (!isMoving)
            rest = shown = Transform.LocalScale;
        isPressed = isMoving = true;
    }

    public void OnReleased() => isPressed = false;

    protected override void OnLateFrame()
    {
        if (!isMoving)
            return;
        // Whoever else scales it goes on.
        if (Transform.LocalScale != shown)
            rest = Transform.LocalScale;
        var wanted = isPressed ? Pressed : 1;
        size += (wanted - size) * Math.Min(1, World.Clock.UnscaledDelta * Speed * 2);
        isMoving = isPressed || Math.Abs(size - 1) > 0.002f;
        if (!isMoving)
            size = 1;
        Transform.LocalScale = shown = rest * size;
        Object.Get<Graphic>()?.TouchScale = 1 / size;
    }

    protected override void OnDeactivate()
    {
        if (isMoving)
        {
            Transform.LocalScale = rest;
            Object.Get<Graphic>()?.TouchScale = 1;
        }
        (isPressed, isMoving, size) = (false, false, 1);
    }
}
